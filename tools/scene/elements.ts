/** The tags of scenes, whose properties are derived from the classes behind them. */

import type { Controls, Ease, View } from '#engine';
import type { Control } from '#views';
import type { Child } from './jsx-dev-runtime';

type Plain = string | number | boolean;

type Same<A, B> =
  (<T>() => T extends A ? 1 : 2) extends <T>() => T extends B ? 1 : 2 ? true : false;

type IsWritable<T, Key extends keyof T> = Same<
  { [K in Key]: T[K] },
  { -readonly [K in Key]: T[K] }
>;

/** Properties that can only be set at run time. */
type Internal = 'destroyed' | 'displayed' | 'dataSource' | 'selectedItem' | 'state';

/** All writable properties of a class with primitive values. */
export type PropsOf<T> = {
  [Key in Exclude<keyof T, Internal> as T[Key] extends Plain | undefined
    ? IsWritable<T, Key> extends true
      ? Key
      : never
    : never]?: T[Key];
};

/**
 * Values by frame at 24 frames per second: `{ 0: 600, 8: [540, 'backOut'] }` reaches 540 with that
 * easing.
 */
export type Course = Record<number, Plain | [value: number, ease: keyof typeof Ease]>;

export interface Common {
  /** Field of the view for this node. */
  var?: string;
  /** Full name of the game's own class for the node, such as "render.runtime.runtime.RTNav". */
  runtime?: string;
  /** Pictures that code shows here as soon as the page opens: it waits for them, too. */
  pictures?: readonly string[];
  /** A timeline that animates the node: `ani1={{ alpha: { 0: 0, 6: 1 } }}`. */
  [timeline: `ani${number}`]: Record<string, Course>;
  children?: Child;
}

export type Tag<T> = PropsOf<T> & Common;

/** Tags are class names with a lower-case first letter. */
export interface Elements {
  view: Tag<View>;
  box: Tag<Controls['Box']>;
  hBox: Tag<Controls['HBox']>;
  vBox: Tag<Controls['VBox']>;
  panel: Tag<Controls['Panel']>;
  viewStack: Tag<Controls['ViewStack']>;
  /** Its only child is the template of the cells. */
  list: Tag<Controls['List']>;
  tab: Tag<Controls['Tab']>;
  radioGroup: Tag<Controls['RadioGroup']>;
  radio: Tag<Controls['Radio']>;
  checkBox: Tag<Controls['CheckBox']>;
  button: Tag<Controls['Button']>;
  /** Shrinks while pressed; used for almost all buttons. */
  scaleButton: Tag<Control<'ScaleButton'>>;
  progressBar: Tag<Controls['ProgressBar']>;
  hSlider: Tag<Controls['HSlider']>;
  image: Tag<Controls['Image']>;
  label: Tag<Controls['Label']>;
  /** Rich text: `innerHTML="<span style='color:#b93434'>..</span>"`. */
  html: Tag<Controls['HTMLDivElement']>;
  /** Text in a bitmap font. */
  bmpFontLabel: Tag<Control<'BmpFontLabel'>>;
  textInput: Tag<Controls['TextInput']>;
  textArea: Tag<Controls['TextArea']>;
  /** Attaches a script to the parent tag; its fields, such as `_effID`, are strings. */
  script: Common & { runtime: string } & { [field: `_${string}`]: Plain };
}
