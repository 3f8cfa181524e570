/**
 * Registry of the classes that scenes refer to by name: the engine's controls and the game's own.
 */

import { Image } from '../image/image';
import { BmpFontLabel } from '../text/bmpFontLabel';
import { HTMLDivElement } from '../text/htmlDivElement';
import { Label } from '../text/label';
import { TextArea, TextInput } from '../text/textInput';
import { Box } from '../ui/box';
import { Button } from '../ui/button';
import { CheckBox, Radio } from '../ui/checkBox';
import { HSlider } from '../ui/hslider';
import { HBox, VBox } from '../ui/lineBox';
import { List } from '../ui/list';
import { Panel } from '../ui/panel';
import { ProgressBar } from '../ui/progressBar';
import { RadioGroup, Tab } from '../ui/tab';
import { ViewStack } from '../ui/viewStack';

const controls = {
  BmpFontLabel,
  Box,
  Button,
  CheckBox,
  HBox,
  HSlider,
  HTMLDivElement,
  Image,
  Label,
  List,
  Panel,
  ProgressBar,
  Radio,
  RadioGroup,
  Tab,
  Text: Label,
  TextArea,
  TextInput,
  VBox,
  ViewStack,
};

/** The controls by their names in scenes. */
export type Controls = { [Name in keyof typeof controls]: InstanceType<(typeof controls)[Name]> };

export type AnyClass = new (...args: any[]) => any;

/** `classes.set('Image', LazyImage)` replaces a control with the game's own class. */
export const classes = new Map<string, AnyClass>(Object.entries(controls));
