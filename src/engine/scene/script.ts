/** A piece of behaviour that a scene attaches to one of its nodes. */

import type { Node } from '../node/node';

const attached = new WeakMap<Node, Script[]>();

export abstract class Script {
  /** The node to which it belongs. */
  owner!: Node;

  attachTo(owner: Node) {
    this.owner = owner;
    attached.set(owner, [...(attached.get(owner) ?? []), this]);
    if (owner.displayed) this.awake();
    else owner.once('display', this, this.awake);
  }

  /** Called once, when the owner first comes on the stage; what the scene sets is there by then. */
  awake() {}
}

/** The script of a class that is attached to a node: `scriptOf(cell.getChildByName('glow'), EffBox)`. */
export function scriptOf<S extends Script>(
  node: Node | undefined,
  type: new () => S,
): S | undefined {
  const scripts = node && attached.get(node);
  return scripts?.find((script) => script instanceof type) as S | undefined;
}
