/**
 * Creates the nodes of a scene: sets the properties of each, adds its children, then calls
 * `created`.
 */

import { reportError } from '../core/errors';
import { setProperty } from '../core/setProperty';
import type { Node } from '../node/node';
import { Box } from '../ui/box';
import { List } from '../ui/list';
import { type AnyClass, classes } from './classes';
import type { Script } from './script';
import type { SceneNode } from './tree';

/** Nodes of a scene that can be looked up. */
export interface Found {
  /** By the fields of the view. */
  fields: Record<string, unknown>;
  /** By the numbers used in timelines. */
  nodes: Map<number, Node>;
}

/** Properties for the builder, which aren't set on the node. */
const notSet = new Set(['var', 'runtime', 'renderType', 'presetID', 'isPresetRoot']);

function build(data: SceneNode, found?: Found): Node {
  const node: Node = new (classOf(data))();
  fill(node, data, found);
  (node as { created?(): void }).created?.();
  return node;
}

/** Sets the properties of an existing node and adds its children. */
export function fill(node: Node, { props, child, compId }: SceneNode, found?: Found) {
  for (const key in props) if (!notSet.has(key)) setProperty(node, key, props[key]);
  if (found) {
    if (props?.var) found.fields[props.var] = node;
    if (compId !== undefined) found.nodes.set(compId, node);
  }
  if (child) for (const one of child) add(node, one, found);
}

function add(parent: Node, data: SceneNode, found?: Found) {
  if (data.type === 'Script') attach(parent, data, found);
  else if (data.props?.renderType === 'render' && parent instanceof List) {
    parent.template = () => build(data);
  } else parent.addChild(build(data, found));
}

/** Fields of scripts are always strings. */
function attach(owner: Node, { props = {} }: SceneNode, found?: Found) {
  const type = find(props.runtime);
  if (!type) return;
  const script: Script = new type();
  const fields = script as unknown as Record<string, unknown>;
  for (const key in props) if (!notSet.has(key)) fields[key] = String(props[key]);
  if (props.var && found) found.fields[props.var] = script;
  script.attachTo(owner);
}

/** The game's own class if it is registered, or else that of the node type. */
function classOf({ type, props }: SceneNode): AnyClass {
  return classes.get(props?.runtime ?? '') ?? find(type) ?? Box;
}

const missing = new Set<string>();

function find(name = ''): AnyClass | undefined {
  const found = classes.get(name);
  if (!found && !missing.has(name)) {
    missing.add(name);
    reportError(new Error(`no class "${name}"`), 'scene');
  }
  return found;
}
