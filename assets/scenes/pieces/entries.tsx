/** Buttons on pictures that lead to a feature. */

import type { Elements } from '#scene/elements';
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

/** A tile with its name below. */
export const Entry = ({ var: name, text, dot, count, children, ...props }: EntryProps) => (
  <scaleButton var={name} width={96} height={100} {...props}>
    <image skin={`ui/zhujieperson/${name}.png`} x={8} width={80} height={80} />
    <PaleText text={text} y={72} width={96} align="center" fontSize={22} />
    {children}
    {!!dot && <Dot var={dot} name="dot" x={68} y={-6} />}
    {!!count && <PaleText var={count} x={62} y={-4} width={40} align="center" fontSize={22} />}
  </scaleButton>
);

/** How long an event lasts, on its tile: the wide edge keeps it apart from the sign. */
export const EntryTime = (props: Elements['label']) => (
  <GoldText y={46} width={96} align="center" fontSize={23} stroke={9} {...props} />
);
