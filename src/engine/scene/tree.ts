/** File format of scenes: a tree of nodes with their properties, and timelines. */

export interface SceneNode {
  /** Class name as in `classes`. */
  type: string;
  props?: SceneProps;
  /** Number by which timelines refer to the node. */
  compId?: number;
  child?: readonly SceneNode[];
}

export interface SceneProps {
  /** Field of the view that holds the node. */
  var?: string;
  /** Name of the game's own class; `type` is the fallback if there is none. */
  runtime?: string;
  /** "render" marks the child of a list that is the template of its cells. */
  renderType?: 'render';
  [name: string]: unknown;
}

/** The root of a scene. */
export interface Scene extends SceneNode {
  /** Pictures that the scene shows when it opens. */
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
  /** Frame number. */
  index: number;
  value: unknown;
  /** Whether the value is interpolated until the next keyframe or stays constant. */
  tween: boolean;
  /** Easing: "linearNone", or a name of `Ease`. */
  tweenMethod: string;
  key?: string;
}
