/**
 * Compiles a scene file to the tree from which the client creates the view, and lists the view's
 * fields.
 */

import { relative } from 'node:path';
import type { Picture } from '#art';
import type { Keyframe, Scene, SceneNode, TimelineData } from '../../src/engine/scene/tree';
import { withSlashes } from '../build/files';
import type { Course } from './elements';
import type { Element } from './jsx-dev-runtime';

const FRAME_RATE = 24;
/** Loops unless played once. */
const LOOPING = 2;

/** Minimum font size that is legible on phones. */
const MIN_FONT_SIZE = 22;

/** Returns how a picture stretches and how many states it contains, if it has a recipe. */
export type Pictures = (path: string) => Pick<Picture, 'grid' | 'parts'> | undefined;

/** A field of the view with the type of its node. */
export interface Field {
  name: string;
  kind: string;
  runtime?: string | undefined;
}

export interface Compiled {
  scene: Scene;
  fields: Field[];
}

/** An error in a scene, with its position. */
export class SceneError extends Error {
  constructor({ source }: Element, text: string) {
    const place = source
      ? `${withSlashes(relative('.', source.fileName))}:${source.lineNumber}: `
      : '';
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
  /** Pictures shown by code. */
  private readonly named: string[] = [];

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
      scene: {
        ...tree,
        animations,
        loadList: [...new Set([...picturesIn(tree), ...this.named])].sort(),
      },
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
      else if (name === 'pictures') this.named.push(...(value as string[]));
      else if (value !== undefined) props[name] = value;
    }
    if (props.var) {
      this.addField(element, type, isInCell);
      props.name ??= props.var;
    }
    const size = (props.fontSize ?? props.labelSize ?? MIN_FONT_SIZE) as number;
    if (size < MIN_FONT_SIZE) {
      throw new SceneError(element, `a text of ${size} pixels: ${MIN_FONT_SIZE} are the least`);
    }
    this.addPictureProps(type, props);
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
      // If both come from the same component, they have the same line.
      const where = line === element.source?.lineNumber ? '' : `, in line ${line}`;
      throw new SceneError(element, `var "${name}" is there already${where}`);
    }
    this.fields.set(name, { name, kind, runtime });
    this.lines.set(name, element.source?.lineNumber);
  }

  /** Adds properties from the picture's recipe: nine-slice margins and number of states. */
  private addPictureProps(type: string, props: Record<string, unknown>) {
    if (typeof props.skin !== 'string' || !props.skin) return;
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

/** The pictures that a scene shows when it opens: all but those of hidden nodes. */
function picturesIn({ props = {}, child = [] }: SceneNode): string[] {
  if (props.visible === false) return [];
  const own = typeof props.skin === 'string' && props.skin ? [props.skin] : [];
  return [...own, ...child.flatMap(picturesIn)];
}

const BUTTONS = new Set(['Button', 'ScaleButton', 'CheckBox', 'Radio']);

/** Tags are class names with a lower-case first letter. */
function kindOf(tag: string): string {
  return tag === 'html' ? 'HTMLDivElement' : tag[0]!.toUpperCase() + tag.slice(1);
}

/**
 * In scenes, the easing belongs to the target value; in the compiled format, to the previous one.
 */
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
