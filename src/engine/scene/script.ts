/** Base class of behaviours that scenes attach to nodes. */

import type { Node } from '../node/node';

const attached = new WeakMap<Node, Script[]>();

export abstract class Script {
  /** The node to which the script is attached. */
  owner!: Node;

  attachTo(owner: Node) {
    this.owner = owner;
    attached.set(owner, [...(attached.get(owner) ?? []), this]);
    if (owner.displayed) this.awake();
    else owner.once('display', this, this.awake);
  }

  /** Called once, when the owner first enters the stage and all properties are set. */
  awake() {}
}

/** Returns a node's script of a given class: `scriptOf(cell.getChildByName('glow'), EffBox)`. */
export function scriptOf<S extends Script>(
  node: Node | undefined,
  type: new () => S,
): S | undefined {
  const scripts = node && attached.get(node);
  return scripts?.find((script) => script instanceof type) as S | undefined;
}
