/** The tags of scenes and their properties, which are those of the classes behind them. */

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

/** What only the running game sets. */
type Internal = 'destroyed' | 'displayed' | 'dataSource' | 'selectedItem' | 'state';

/** Every property of a class that is a plain value. */
export type PropsOf<T> = {
  [Key in Exclude<keyof T, Internal> as T[Key] extends Plain | undefined
    ? IsWritable<T, Key> extends true
      ? Key
      : never
    : never]?: T[Key];
};

/** Values by frame, 24 of them a second: `{ 0: 600, 8: [540, 'backOut'] }` comes to 540 on that course. */
export type Course = Record<number, Plain | [value: number, ease: keyof typeof Ease]>;

export interface Common {
  /** Field of the view in which the program finds the node. */
  var?: string;
  /** Full name of the program's own class for the node, such as "render.runtime.runtime.RTNav". */
  runtime?: string;
  /** A timeline of the view in which the node moves: `ani1={{ alpha: { 0: 0, 6: 1 } }}`. */
  [timeline: `ani${number}`]: Record<string, Course>;
  children?: Child;
}

export type Tag<T> = PropsOf<T> & Common;

/** A tag is called as its class, with a small letter first. */
export interface Elements {
  view: Tag<View>;
  box: Tag<Controls['Box']>;
  hBox: Tag<Controls['HBox']>;
  vBox: Tag<Controls['VBox']>;
  panel: Tag<Controls['Panel']>;
  viewStack: Tag<Controls['ViewStack']>;
  /** Its one child is the template of the cells. */
  list: Tag<Controls['List']>;
  tab: Tag<Controls['Tab']>;
  radioGroup: Tag<Controls['RadioGroup']>;
  radio: Tag<Controls['Radio']>;
  checkBox: Tag<Controls['CheckBox']>;
  button: Tag<Controls['Button']>;
  /** Shrinks while it is pressed; nearly every button of the game. */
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
  /** Attaches a script to the tag around it; its fields, such as `_effID`, arrive as texts. */
  script: Common & { runtime: string } & { [field: `_${string}`]: Plain };
}
