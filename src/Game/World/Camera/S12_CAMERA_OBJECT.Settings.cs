namespace Vantor.Game;

/// <summary>What a scene can choose. Angles are in degrees, distances in metres, speeds per second; layers are masks.</summary>
public sealed partial class S12_CAMERA_OBJECT
{
    /// <summary>Layers of what pulls the camera in, and of what makes it turn aside.</summary>
    public int collisionLayers, avoidanceLayers;

    /// <summary>Layers of what the camera minds only while nothing is seen of its target, such as the trunk of a tree or the eaves of a house.</summary>
    public int hidingLayers;

    /// <summary>Metres that the camera keeps from what pulls it in.</summary>
    public float collisionBuffer = 1;

    /// <summary>Whether the view begins nearer to the camera when something is close to it.</summary>
    public bool collisionClipping;

    public float collisionNearClipping = 0.01f, collisionNoClipping = 0.01f;

    /// <summary>Whether the ground below the camera counts for clipping, too.</summary>
    public bool collisionClippingDetection;

    /// <summary>Degrees per step by which the camera turns aside.</summary>
    public float avoidanceSpeed = 0.5f;

    /// <summary>Whether a wall brings the camera no nearer than the player could.</summary>
    public bool clampCollision = true;

    /// <summary>Whether a double press takes what is under it as the target, and keeps to it.</summary>
    public bool setTargetDoubleClick;

    public int targetDoubleClickLayers;
    public float targetDoubleClickDelay = 0.25f;
    public bool lockOnNewTarget = true;

    public SceneObject? target;
    public List<SceneObject> secondaryTargets = [];

    /// <summary>Whether the camera looks at the middle of all targets.</summary>
    public bool focusOnAllTargets;

    /// <summary>The way from the target to the point that the camera looks at.</summary>
    public Vector3 targetOffset;

    public bool smoothOffset = true;
    public float smoothOffsetSpeed = 5;

    /// <summary>Whether the offset turns with the target.</summary>
    public bool relativeOffset = true;

    /// <summary>Whether the camera leans and turns with its target.</summary>
    public bool useTargetAxis;

    /// <summary>Whether the target can move within a radius before the camera follows.</summary>
    public bool softTracking = true;

    public float softTrackingRadius = 3, softTrackingSpeed = 3;

    public float shakeIntensity = 0.25f, shakeDecay = 0.05f;

    /// <summary>Whether the player hears from the focal point and not from the camera.</summary>
    public bool audioListenerAtFocalPoint;

    /// <summary>Whether what lies far behind the focal point is drawn out of focus. Before a photograph it already is.</summary>
    public bool softBackground = true;

    /// <summary>Whether a double press moves the focal point to the ground under it.</summary>
    public bool allowMovementDoubleClick;

    public int movementDoubleClickLayers;
    public float movementDoubleClickDelay = 0.25f;

    /// <summary>Ways to move the focal point by hand. While one of them is on, it follows the target only when locked to it.</summary>
    public bool allowMouseDrag, allowEdgeMovement = true, allowEdgeKeys;

    /// <summary>Layers of the ground that a free focal point keeps above.</summary>
    public int movementCollisionLayers;

    public bool movementCollisionSmoothing = true;
    public float movementCollisionSmoothingSpeed = 5;

    /// <summary>Metres above the focal point, and as many below it, in which ground is looked for.</summary>
    public float movementHitDistance = 50;

    public float movementHitBuffer = 1;

    /// <summary>Whether the ground on the way to the camera counts, too.</summary>
    public bool highpointDetection = true;

    public bool lockToTarget;

    /// <summary>Whether the camera is locked to its target only while the key is held.</summary>
    public bool holdToLock = true;

    /// <summary>Whether a free focal point stays in a box, and whether that box moves with the target.</summary>
    public bool limitBounds, boundsOriginOnTarget;

    public Vector3 boundOrigin, boundSize;
    public Key keyFollowTarget = Key.Space;
    public bool movementSmoothing = true;
    public float movementSmoothSpeed = 5;

    public bool allowRotation = true;
    public string mouseHorizontalAxis = "Horizontal", mouseVerticalAxis = "Vertical";
    public bool invertRotationX, invertRotationY;

    /// <summary>Whether the objects to rotate turn at all times, not only while a button is held.</summary>
    public bool mouseLook;

    public bool useJoystick = true;
    public Vector2 joystickSensitivity = new(1, 1);
    public string joystickHorizontalAxis = "JoystickHorizontal", joystickVerticalAxis = "JoystickVertical";

    /// <summary>Yaw and pitch to which the camera returns when nobody turns it.</summary>
    public Vector2 originRotation;

    public bool returnToOrigin = true, returnToOriginOnKey;
    public List<Key> returnToOriginKeys = [];
    public bool stayBehindTarget, stayBehindTargetOnKey;
    public List<Key> stayBehindTargetKeys = [];

    /// <summary>The key that makes the present rotation the one to return to.</summary>
    public Key setOriginKey;

    public bool setOriginLeft, setOriginMiddle, setOriginRight;

    public bool limitAngleX, limitAngleY = true;
    public float minAngleX = -180, maxAngleX = 180, minAngleY = -45, maxAngleY = 70;

    /// <summary>How quickly the camera follows a turn; chosen by the camera itself while it is automatic.</summary>
    public float rotationSmoothing = 1;

    public bool autoSmoothing = true;
    public float returnSmoothing;

    /// <summary>Seconds without a turn before the camera returns.</summary>
    public float returnDelay;

    public Vector2 rotationSensitivity = new(1.5f, 1.5f);

    public bool allowRotationKeys;
    public Key keyRotateUp = Key.Keypad5, keyRotateDown = Key.Keypad2, keyRotateLeft = Key.Keypad1, keyRotateRight = Key.Keypad3;

    /// <summary>Degrees per step by which keys turn the camera.</summary>
    public Vector2 rotationKeySensitivity = new(1.5f, 1.5f);

    /// <summary>Whether other objects take the camera's yaw, and the buttons that make them do so.</summary>
    public bool rotateObjects;

    public List<SceneObject> objectsToRotate = [];
    public bool autoAddTargetToRotate;
    public bool rotateObjectsLeft, rotateObjectsMiddle, rotateObjectsRight;

    public bool allowZoom = true;
    public bool disableZoomOverGui = true;
    public float distance = 5, minDistance = 0.25f, maxDistance = 15;

    /// <summary>
    /// The share of its distance by which the camera stands farther back: a narrow view shows as much from there, and stretches less.
    /// </summary>
    public float setback;

    /// <summary>How many degrees lower the view is aimed when it is as near as it can be.</summary>
    public float portraitLowering;

    /// <summary>Whether a step is the longer, the further away the camera is.</summary>
    public bool autoAdjustZoomSpeed;

    /// <summary>Metres per step of the zoom: now, at least, at most.</summary>
    public float zoomSpeed = 1, minZoomSpeed = 1, maxZoomSpeed = 10;

    public float zoomSmoothing = 5;
    public bool invertZoom;
    public bool allowZoomKeys;
    public Key keyZoomIn = Key.Home, keyZoomOut = Key.End;

    /// <summary>Seconds until a held key zooms in each step.</summary>
    public float keyZoomDelay = 0.5f;

    /// <summary>The share of a zoom's step for each that a key makes.</summary>
    public float zoomKeySensitivity = 0.1f;

    /// <summary>Whether mouse and fingers count as turning the camera, and whether their movement is read.</summary>
    public bool allowTouch = true, rotationTouch = true;

    /// <summary>Which way fingers zoom: above 0 those that spread bring the camera nearer, below 0 they move it away.</summary>
    public float mobilescrollDirection;

    /// <summary>Options that are noted by the touch control, which alone acts on them.</summary>
    public bool allowZoomTouch, allowRotationLeft, allowRotationMiddle, allowRotationRight = true;
}
