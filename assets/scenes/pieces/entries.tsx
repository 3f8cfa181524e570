/** Buttons on pictures that lead to a feature. */

import type { Elements } from '#scene/elements';
import { tagFor } from '#scene/tagFor';
import type { Icon as IconRow } from '../../icons';
import { Dark } from './frames';
import { GoldText, PaleText } from './texts';

/** Says that something waits behind a button, once a feature says so. */
export const Dot = (props: Elements['image']) => (
  <image skin="ui/baseImg/tip.png" width={28} height={28} visible={false} {...props} />
);

type EntryProps = Elements['scaleButton'] & {
  /** Also the name of the picture. */
  var: string;
  text: string;
  /** Field of the view for the dot. */
  dot?: string;
  /** Field of the view for how much waits, instead of a plain dot. */
  count?: string;
};

/** A dot with room for two digits. */
const COUNTED = { x: 63, y: -11, width: 38, height: 38 };

/** A tile with its name below. */
export const Entry = ({ var: name, text, dot, count, children, ...props }: EntryProps) => (
  <scaleButton var={name} width={96} height={100} {...props}>
    <image skin={`ui/zhujieperson/${name}.png`} x={8} width={80} height={80} />
    <PaleText text={text} y={72} width={96} align="center" fontSize={22} />
    {children}
    {!!dot && <Dot var={dot} name="dot" {...(count ? COUNTED : { x: 68, y: -6 })} />}
    {!!count && <PaleText var={count} x={62} y={-6} width={40} align="center" fontSize={22} />}
  </scaleButton>
);

const TimeStrip = tagFor('render.runtime.runtime.TimeStrip', 'box');

/** How long an event lasts, below the name of its tile. */
export const EntryTime = ({
  width = 96,
  height = 24,
  ...props
}: Parameters<typeof TimeStrip>[0]) => (
  <TimeStrip y={101} width={width} height={height} visible={false} mouseEnabled={false} {...props}>
    <Dark width={width} height={height} />
    <GoldText
      name="time"
      width={width}
      height={height - 1}
      align="center"
      valign="middle"
      fontSize={22}
      stroke={0}
    />
  </TimeStrip>
);

/** An icon of `assets/icons.ts`. */
export const Icon = ({ name, text, dot, time }: IconRow) => (
  <Entry var={name} text={text}>
    {!!time && <EntryTime var={time} />}
    <Dot var={dot} name="dot" x={68} y={-6} />
  </Entry>
);

/** Folds icons away, see `IconFold`. */
export const FoldButton = (props: Elements['scaleButton']) => (
  <scaleButton var="btnFold2" width={80} height={72} visible={false} {...props}>
    <image skin="ui/baseImg/cost.png" x={6} y={14} width={68} height={40} />
    <image name="arrow" skin="ui/baseImg/chevron.png" x={40} y={34} anchorX={0.5} anchorY={0.5} />
    <box var="boxFoldDot" mouseEnabled={false}>
      <Dot var="foldDot" x={54} y={0} />
    </box>
  </scaleButton>
);
