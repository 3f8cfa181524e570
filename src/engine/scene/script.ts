/** A piece of behaviour that a scene attaches to one of its nodes. */

import type { Node } from '../node/node';

export abstract class Script {
  /** The node to which it belongs. */
  owner!: Node;

  /** Called once, when the owner first comes on the stage; what the scene sets is there by then. */
  awake() {}
}
