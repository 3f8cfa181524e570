/** The form in which scenes are stored: a tree of nodes with their properties, and timelines that move them. */

export interface SceneNode {
  /** Name of the node's class among `classes`. */
  type: string;
  props?: SceneProps;
  /** Number by which timelines find the node. */
  compId?: number;
  child?: readonly SceneNode[];
}

export interface SceneProps {
  /** Field of the view that holds the node. */
  var?: string;
  /** Name of the program's own class for this node; while it has none, that of `type` is taken. */
  runtime?: string;
  /** "render" marks the child of a list that is the template of its cells. */
  renderType?: 'render';
  [name: string]: unknown;
}

/** The root of a scene. */
export interface Scene extends SceneNode {
  /** The pictures that the scene shows. */
  loadList?: readonly string[];
  animations?: readonly TimelineData[];
}

export interface TimelineData {
  /** Field of the view that holds the timeline. */
  name: string;
  id?: number;
  frameRate: number;
  action?: number;
  nodes: readonly { target: number; keyframes: Record<string, readonly Keyframe[]> }[];
}

export interface Keyframe {
  /** Number of the frame. */
  index: number;
  value: unknown;
  /** Whether the value goes over into the next one, or holds until then. */
  tween: boolean;
  /** The course on which it does: "linearNone", or a name of `Ease`. */
  tweenMethod: string;
  /** Name of the property. */
  key?: string;
}
