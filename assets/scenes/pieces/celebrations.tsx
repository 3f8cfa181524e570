/**
 * Great moments: they fill the screen, whatever its shape. On long ones all that is to be seen
 * grows from the upper edge down, as the picture behind it does, and what is to be tapped lies in
 * `Low`, near the thumb.
 */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { fullScreen } from './dialogs';
import { slamLater } from './motions';
import { Backdrop, TallBox } from './screens';
import { BrushText, PaleText } from './texts';

/** A great word that falls on the picture; `x` and `y` are its middle. */
export const FallingWord = ({
  text,
  wait = 0,
  ...place
}: { text: string /** In frames. */; wait?: number } & Pick<Elements['box'], 'x' | 'y'>) => (
  <box width={560} height={130} anchorX={0.5} anchorY={0.5} ani1={slamLater(wait)} {...place}>
    <BrushText
      text={text}
      width={560}
      height={126}
      align="center"
      valign="middle"
      fontSize={108}
      color="#ffd066"
      stroke={12}
    />
  </box>
);

interface MomentProps {
  /** The picture behind it all, and how far down in it the light has its middle. */
  skin: string;
  light: number;
  children?: Child;
}

export const Moment = ({ skin, light, children }: MomentProps) => (
  <view {...fullScreen}>
    <Backdrop
      skin={skin}
      focus={light / fullScreen.height}
      feet={light / fullScreen.height}
      mouseEnabled
    />
    <box width={750} top={0} bottom={0} centerX={0} mouseThrough>
      {children}
    </box>
  </view>
);

/**
 * Grows with long screens by up to 1.3; what lies at `from` keeps its distance to the left edge.
 */
export const Seen = ({ from = 375, children }: { from?: number; children?: Child }) => (
  <TallBox x={from} mouseThrough>
    <box x={-from} width={750} height={fullScreen.height} mouseThrough>
      {children}
    </box>
  </TallBox>
);

/** Where the light of a success has its middle. */
const LIGHT = 380;
/** Above what celebrates. */
const TOP = 30;

/** Children lie on so many pixels, and the light behind them plays in "imgEff". */
const HIGH = 1180;

export const Celebration = ({
  title,
  wait = 0,
  isWide,
  children,
}: {
  title: string;
  /** Frames before the word falls. */
  wait?: number;
  /** What it shows is too wide to grow. */
  isWide?: boolean;
  children?: Child;
}) => (
  <Moment skin="ui/bgs/starred.jpg" light={LIGHT}>
    <Seen>
      <box var="imgEff" x={375} y={LIGHT} />
      {!isWide && (
        <box y={TOP} width={750} height={HIGH} mouseThrough>
          {children}
        </box>
      )}
      <FallingWord text={title} x={375} y={TOP + 46} wait={wait} />
    </Seen>
    {isWide && (
      <box width={750} height={HIGH} centerY={45} mouseThrough>
        {children}
      </box>
    )}
    <CloseHint bottom={40} />
  </Moment>
);

export const CloseHint = (props: Elements['label']) => (
  <PaleText text="点击空白处关闭" centerX={0} alpha={0.8} {...props} />
);
