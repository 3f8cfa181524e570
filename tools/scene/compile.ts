/** Turns the elements of a scene file into the tree that the client builds, and lists the fields that its view gets. */

import { relative } from 'node:path';
import type { Picture } from '#art';
import type { Keyframe, Scene, SceneNode, TimelineData } from '../../src/engine/scene/tree';
import type { Course } from './elements';
import type { Element } from './jsx-dev-runtime';

const FRAME_RATE = 24;
/** Plays on at the end from the beginning, unless it is played once. */
const LOOPING = 2;

/** Smaller texts can't be read on phones. */
const LEAST_TEXT = 22;

/** How the picture of a path stretches and how many states it holds, if a recipe draws it. */
export type Pictures = (path: string) => Pick<Picture, 'grid' | 'parts'> | undefined;

/** A field of the view: what stands in it, by kind and class. */
export interface Field {
  name: string;
  kind: string;
  runtime?: string | undefined;
}

export interface Compiled {
  scene: Scene;
  fields: Field[];
}

/** What is wrong in a scene, and where. */
export class SceneError extends Error {
  constructor({ source }: Element, text: string) {
    const place = source ? `${relative('.', source.fileName)}:${source.lineNumber}: ` : '';
    super(place + text);
  }
}

export function compile(root: Element, pictures: Pictures): Compiled {
  return new Compiler(pictures).compile(root);
}

class Compiler {
  private nodes = 0;
  private readonly fields = new Map<string, Field>();
  private readonly lines = new Map<string, number | undefined>();
  private readonly timelines = new Map<string, TimelineData['nodes'][number][]>();
  private readonly skins = new Set<string>();

  constructor(private readonly pictures: Pictures) {}

  compile(root: Element): Compiled {
    if (root.tag !== 'view')
      throw new SceneError(root, `a scene begins with <view>, not <${root.tag}>`);
    const tree = this.nodeOf(root, false);
    const animations = [...this.timelines].map(([name, nodes], at) => ({
      name,
      id: at + 1,
      frameRate: FRAME_RATE,
      action: LOOPING,
      nodes,
    }));
    const timelines = animations.map(({ name }) => ({ name, kind: 'Timeline' }));
    return {
      scene: { ...tree, animations, loadList: [...this.skins].sort() },
      fields: [...this.fields.values(), ...timelines],
    };
  }

  private nodeOf(element: Element, isInCell: boolean): SceneNode {
    const type = kindOf(element.tag);
    const compId = ++this.nodes;
    const props: Record<string, unknown> = {};
    for (const [name, value] of Object.entries(element.props)) {
      if (/^ani\d+$/.test(name))
        this.animate(element, name, compId, value as Record<string, Course>);
      else if (value !== undefined) props[name] = value;
    }
    if (props.var) {
      this.addField(element, type, isInCell);
      props.name ??= props.var;
    }
    const size = (props.fontSize ?? props.labelSize ?? LEAST_TEXT) as number;
    if (size < LEAST_TEXT) {
      throw new SceneError(element, `a text of ${size} pixels: ${LEAST_TEXT} are the least`);
    }
    this.dress(type, props);
    const child = this.childrenOf(element, isInCell);
    return { type, props, compId, ...(child.length && { child }) };
  }

  private childrenOf(element: Element, isInCell: boolean): SceneNode[] {
    const { tag, children } = element;
    if (tag !== 'list') return children.map((child) => this.nodeOf(child, isInCell));
    if (children.length > 1)
      throw new SceneError(children[1]!, 'a list has one child: the template of its cells');
    return children.map((child) => {
      const cell = this.nodeOf(child, true);
      return { ...cell, props: { ...cell.props, renderType: 'render' } };
    });
  }

  private addField(element: Element, kind: string, isInCell: boolean) {
    const { var: name, runtime } = element.props as { var: string; runtime?: string };
    if (isInCell) {
      throw new SceneError(
        element,
        `var "${name}" lies in a list's cell, of which there are many: give it a name`,
      );
    }
    if (this.fields.has(name)) {
      const line = this.lines.get(name);
      // Two from the same piece come from the same line.
      const where = line === element.source?.lineNumber ? '' : `, in line ${line}`;
      throw new SceneError(element, `var "${name}" is there already${where}`);
    }
    this.fields.set(name, { name, kind, runtime });
    this.lines.set(name, element.source?.lineNumber);
  }

  /** Adds what the picture's recipe knows: how it stretches, and how many states it holds. */
  private dress(type: string, props: Record<string, unknown>) {
    if (typeof props.skin !== 'string' || !props.skin) return;
    this.skins.add(props.skin);
    const picture = this.pictures(props.skin);
    const isStretched =
      ('left' in props && 'right' in props) ||
      ('top' in props && 'bottom' in props) ||
      'width' in props ||
      'height' in props ||
      type === 'ProgressBar' ||
      type === 'HSlider';
    if (picture?.grid && isStretched) props.sizeGrid ??= picture.grid;
    if (picture && BUTTONS.has(type)) props.stateNum ??= picture.parts ?? 1;
  }

  private animate(element: Element, name: string, target: number, courses: Record<string, Course>) {
    const keyframes = Object.fromEntries(
      Object.entries(courses).map(([property, course]) => [property, keysOf(property, course)]),
    );
    if (this.fields.has(name)) throw new SceneError(element, `"${name}" is a var and a timeline`);
    const nodes = this.timelines.get(name) ?? [];
    this.timelines.set(name, [...nodes, { target, keyframes }]);
  }
}

const BUTTONS = new Set(['Button', 'ScaleButton', 'CheckBox', 'Radio']);

/** Tags are called as their classes, with a small letter first. */
function kindOf(tag: string): string {
  return tag === 'html' ? 'HTMLDivElement' : tag[0]!.toUpperCase() + tag.slice(1);
}

/** A scene says how a value is arrived at; a stored key says how its own value goes on. */
function keysOf(property: string, course: Course): Keyframe[] {
  const frames = Object.entries(course).map(([index, key]) => {
    const [value, ease] = Array.isArray(key) ? key : [key, 'linearNone'];
    return { index: Number(index), value, ease };
  });
  return frames.map(({ index, value }, at) => ({
    value,
    tweenMethod: frames[at + 1]?.ease ?? 'linearNone',
    tween: typeof value === 'number',
    key: property,
    index,
  }));
}
