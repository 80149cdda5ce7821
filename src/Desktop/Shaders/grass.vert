// Blades of grass on the ground around the eye, and flowers between them. Each has the light of the spot it grows on and nearly its
// colour, so that a meadow has no edge where its blades end. Under the high ones grows a dense short turf. Nothing is handed over but the
// squares on which they stand.

#include "light.glsl"
#include "plan.glsl"

uniform mat4 view;
uniform vec3 eye;
uniform float time;
uniform vec4 records[RECORDS];      // the corner of each square, its size, and how many blades stand along its side
uniform vec4 atlas;                 // from a place to where the ground's pictures show it
uniform vec4 hero;                  // the player's own character, seen from the eye
uniform vec4 ring;                  // between how many metres from the eye these blades stand, how wide they are, and how many corners each has
uniform sampler2D mainTexture;
uniform sampler2D lightMap;
uniform sampler2D heights;

out vec3 tone;
#ifdef FLOWERS
out vec3 heart;
out vec2 petals;
#endif

const vec3 Up = vec3(0, 1, 0);

vec4 dice(vec2 at)
{
    vec4 mixed = fract(at.xyxy * vec4(0.1031, 0.1030, 0.0973, 0.1099));
    mixed += dot(mixed, mixed.wzxy + 33.33);
    return fract((mixed.xxyz + mixed.yzzw) * mixed.zywx);
}

float cloud(vec2 at)
{
    vec2 cell = floor(at), share = fract(at);
    share = share * share * (3.0 - 2.0 * share);
    return mix(mix(dice(cell).x, dice(cell + vec2(1, 0)).x, share.x), mix(dice(cell + vec2(0, 1)).x, dice(cell + vec2(1, 1)).x, share.x), share.y);
}

void main()
{
    vec4 square = records[gl_InstanceID];
    int corners = int(ring.w), blade = gl_VertexID / corners, corner = gl_VertexID % corners, side = int(square.w);
    vec2 cell = vec2(blade % side, blade / side), number = floor(square.xy * square.w / square.z + 0.5) + cell;
    vec4 chance = dice(number + 4096.0), more = dice(number.yx + 8192.0);
    vec2 at = square.xy + (cell + chance.xy) * square.z / square.w;

    // Where it is dry each plant stands for itself, with bare earth around it; where it is moist they grow together.
    float dry = smoothstep(-0.02, 0.05, dot(textureLod(mainTexture, at * atlas.xy + atlas.zw, 0.0).rgb, vec3(1, -1, 0)));
    const mat2 turned = mat2(0.8, 0.6, -0.6, 0.8);
    vec2 bent = turned * at + 0.9 * vec2(cloud(at * 0.9 + 20.0), cloud(at * 0.9 + 70.0)), plant = floor(bent * 1.6);
    vec4 own = dice(plant + 2048.0);
    vec2 out_ = (bent - (plant + 0.2 + 0.6 * own.xy) / 1.6) * turned;         // from the plant's heart
    float bunched = mix(0.18, 0.58, dry);
#ifdef TURF
    bunched = 0.0;
#endif
    at -= bunched * out_;
    vec2 spot = at * atlas.xy + atlas.zw;

    // Each blade has something of the colours around it: no line divides green grass from yellow.
    vec4 painted = textureLod(mainTexture, spot, 0.0), around = textureLod(mainTexture, spot + 0.9 * (more.xy - 0.5) * atlas.xy, 3.0);
    painted.rgb = mix(painted.rgb, around.rgb, 0.5 * smoothstep(0.24, 0.18, around.a));
    float lush = smoothstep(0.02, 0.15, painted.a) * smoothstep(0.24, 0.18, painted.a);
    // None on stones; but beside them feet do not tread it down.
    float covered = lying(at, 0.05), sheltered = smoothstep(0.02, 0.25, lying(at, 0.5)) * step(0.02, lush);
#ifndef FLOWERS
    lush = mix(lush, max(lush, 0.62), sheltered);
#endif
    lush *= step(covered, 0.4);
    vec3 root = vec3(at.x, textureLod(heights, spot, 0.0).r, at.y) - eye;
    float distance = length(root);
    float seen = smoothstep(0.9, 2.6, distance) * smoothstep(ring.x * 0.76, ring.x * 0.88, distance) * smoothstep(ring.y, ring.y * 0.86, distance);
    float grown = lush * seen;

    // High tussocks stand between short grass, and whoever walks through them treads them down.
    float high = smoothstep(0.30, 0.74, 0.6 * cloud(at * 0.24) + 0.4 * cloud(at * 0.9)), field = smoothstep(0.34, 0.66, cloud(at * 0.085 + 13.0));
    float stalk = step(0.975, more.z) * step(0.8, grown) * step(4.0, distance);                // a few are in seed
    float length_ = (mix(0.26, 0.80, high * high * grown) * mix(0.62, 1.22, field) + 0.42 * stalk) * (0.6 + 0.7 * chance.z) * seen
        * mix(0.18, 1.0, smoothstep(0.40, 0.95, lush));
    length_ *= mix(1.0, mix(0.40, 1.45, own.z * own.z) * (1.0 - 0.9 * dot(out_, out_)), bunched);
#ifdef TURF
    length_ = (0.07 + 0.09 * chance.z + 0.05 * high) * smoothstep(0.3, 1.2, distance) * mix(0.4, 1.0, lush);
    grown = step(more.w, 1.6 * lush - 0.5) * step(distance, ring.y * (1.0 - 0.5 * own.w * more.z));
#else
    // Towards a road blades stand apart: a dense edge of short ones would be stubble.
    grown *= step(more.w, 1.2 * lush * lush) * step(0.24 * dry, own.w);
    grown *= step(0.07, length_);                                   // what is shorter would be a dark dot
#endif
    vec2 off = root.xz - focus.xz;
    float rides = smoothstep(2.0, 2.6, hero.y - root.y);            // then a horse treads it down
    float trodden = focus.w * smoothstep(0.75, 0.15, length(off) * mix(1.0, 0.42, rides));
    length_ *= 1.0 - 0.6 * trodden;

    vec3 watcher = -root / distance, across = normalize(vec3(watcher.z, 0, -watcher.x));
    float turn = (chance.w - 0.5) * 2.4;
    vec3 aside = cos(turn) * across + sin(turn) * vec3(across.z, 0, -across.x);
    float gust = sin(time * 1.3 + at.x * 0.31 + at.y * 0.23) + 0.5 * sin(time * 2.7 + at.x * 1.1 + at.y * 0.7);
    // Gusts run over the meadow.
    float wave = smoothstep(0.52, 0.74, 0.7 * cloud(at * vec2(0.16, 0.10) - time * vec2(0.34, 0.21)) + 0.3 * cloud(at * 0.5 - time * vec2(0.7, 0.4)));
    vec2 lean = 1.3 * bunched * out_ + 0.55 * (more.xy - 0.5) + vec2(0.16, 0.10) * (0.6 + gust + 3.2 * wave) + 1.4 * trodden * normalize(off + 0.001);
    vec3 tip = vec3(lean.x, 1.0 - 0.5 * dot(lean, lean), lean.y) * length_;

    vec3 light = lightAround(Up) * textureLod(lightMap, spot, 0.0).rgb + flashOn(root, Up);
    float sun = sunOn(Up) * sunlight(root + 0.25 * Up, Up, textureLod(lightMap, spot, 0.0).a);
    float against = max(dot(-watcher, sunDirection), 0.0);

#ifdef FLOWERS
    // In drifts of one colour; they grow where the land is green.
    float drift = cloud(at * 0.11 + 40.0), isGreen = smoothstep(0.01, 0.06, painted.g - painted.r);
    float blooms = step(0.55, grown)
        * step(1.0 - 0.85 * isGreen * pow(smoothstep(0.44, 0.80, 0.6 * drift + 0.4 * cloud(at * 0.6 + 9.0)), 2.0), more.z);
    vec3 face = normalize(Up + 0.6 * watcher + 0.7 * vec3(more.x - 0.5, 0, more.y - 0.5));
    vec3 right = normalize(cross(face, vec3(0.3, 0.1, 1.0))), up = cross(right, face);
    float turned_ = float(corner) * 2.0944 + chance.w * 6.0;
    petals = 2.0 * vec2(cos(turned_), sin(turned_));
    root += tip + 0.02 * Up + (right * petals.x + up * petals.y) * ring.z * (0.7 + 0.6 * chance.z);
    float kind = cloud(at * 0.07 + 90.0);
    vec3 color = kind < 0.42 ? vec3(0.98, 0.96, 0.92) : kind < 0.52 ? vec3(1.0, 0.86, 0.36) : kind < 0.62 ? vec3(1.0, 0.72, 0.86)
        : vec3(0.66, 0.60, 1.0);
    grown *= blooms;
#else
    // From its dark foot a blade becomes brighter and warmer, and in front of the sun it shines.
    int part = corners == 3 ? corner + 6 : corner;
    float share = part == 2 || part > 3 && part < 8 ? 0.5 : part == 8 ? 1.0 : 0.0;
    if (corners == 3 && corner < 2) share = 0.0;
    float edge = part == 8 ? 0.0 : part == 1 || part == 2 || part == 4 || part == 7 ? 1.0 : -1.0;
    root += tip * vec3(share * share, share, share * share)
        + aside * edge * ring.z * (0.6 + 0.5 * chance.z) * (1.0 - 0.3 * share) * mix(0.68, 1.0, smoothstep(1.5, 9.0, distance))
        * clamp(2.8 * length_, 0.4, 1.0);
#ifdef TURF
    const float Foot = 0.66;
#else
    const float Foot = 0.42;
#endif
    vec3 color = painted.rgb * mix(Foot, 1.30, share * (0.6 + 0.4 * high)) * (0.84 + 0.32 * more.w);
    color *= mix(vec3(0.84, 0.98, 1.0), vec3(1.02, 1.02, 0.92), share * more.x);
    color = mix(color, dot(painted.rgb, vec3(0.5)) * vec3(1.5, 1.22, 0.78), 0.8 * stalk * share);
    color *= 1.0 + 0.13 * edge;                                                                // blades are folded along their middle
    // Where the ground is moist grass is deep green, elsewhere olive, and the sun has turned some of it to straw.
    float burnt = smoothstep(0.28, 0.72, 0.6 * cloud(at * 0.045 + 60.0) + 0.4 * cloud(at * 0.19 + 30.0));
    color *= mix(mix(vec3(0.62, 0.86, 0.86), vec3(0.84, 0.88, 0.78), dry), vec3(1.02, 0.96, 0.90), burnt);
    color *= mix(vec3(1), mix(vec3(0.74, 0.80, 0.78), vec3(1.24, 1.12, 0.92), own.x), bunched);
    color = mix(vec3(dot(color, vec3(0.3, 0.59, 0.11))), color, mix(0.70, 0.88, dry))
        * mix(vec3(0.82, 0.98, 1.0), vec3(1.08, 1.02, 0.86), dry * (0.3 + 0.7 * share));
    color *= mix(vec3(0.80, 0.94, 0.98), vec3(1.20, 1.10, 0.82), field * (0.35 + 0.65 * burnt));      // high fields ripen first
    color += 0.20 * wave * share * vec3(0.9, 1.0, 0.8) * dot(painted.rgb, vec3(0.33));                // bent blades show their pale backs
    // In a dry land even the greenest grass is olive.
    vec3 land = textureLod(mainTexture, spot, 6.0).rgb;
    color.r = max(color.r, 0.98 * color.g * smoothstep(0.0, 0.05, land.r - land.g));
    // Farther on they are one with their ground: a meadow is calm.
    color = mix(color, painted.rgb * (0.86 + 0.26 * share), 0.85 * smoothstep(11.0, 48.0, distance));
    light += sunColor * sun * share * 0.35 * against * against * against;
#endif
    light += sunColor * sun;
    light /= 1.0 + 0.6 * max(light.g - 0.9, 0.0);                                              // in full sun a meadow is green, not lime
    tone = shown(misted(color * light, root));
#ifdef FLOWERS
    heart = shown(misted((kind < 0.42 || kind > 0.52 ? vec3(1.0, 0.78, 0.26) : vec3(0.92, 0.55, 0.12)) * light, root));
#endif
    gl_Position = grown < 0.08 ? vec4(2, 2, 2, 1) : view * vec4(root, 1);
}
