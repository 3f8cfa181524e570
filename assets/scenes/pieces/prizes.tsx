/**
 * What was won, on a scroll: the word above it, the things on its paper, and below it what can be
 * done.
 */

import type { Child } from '#scene/jsx-runtime';
import { GoldButton, JadeButton } from './buttons';
import { CloseHint, FallingWord } from './celebrations';
import { fullScreen } from './dialogs';
import { Backdrop } from './screens';
import { Text } from './texts';
import { MoreBelow } from './tips';

const CELL = { width: 132, height: 150 };

interface PrizesProps {
  /** Fields of the view for the light behind it all and for the things. */
  light: string;
  list: string;
  /** What lies below the scroll, from its lower edge on. */
  children?: Child;
}

/** The manager lays it out by `layScroll`, to as many things as there are. */
export const Prizes = ({ light, list, children }: PrizesProps) => (
  <view {...fullScreen}>
    <Backdrop var="imgDim" skin="ui/bgs/got.jpg" mouseEnabled />
    <box var="boxAll" width={750} centerX={0} centerY={0} anchorX={0.5} anchorY={0.5} mouseThrough>
      <box var="boxWord" x={375} mouseEnabled={false}>
        <box var={light} scaleX={2} scaleY={2} />
        <image skin="ui/got/sweep.png" x={-280} y={-64} width={560} height={130} />
        <FallingWord text="恭喜获得" />
      </box>
      <box var="boxScroll" x={375} width={754} anchorX={0.5}>
        <image skin="ui/got/scroll.png" width={754} top={0} bottom={0} />
      </box>
      <image var="rodLeft" skin="ui/got/rod.png" width={36} anchorX={0.5} />
      <image var="rodRight" skin="ui/got/rod.png" width={36} anchorX={0.5} />
      <box var="dianjiquyu" mouseEnabled />
      <list var={list} x={375} anchorX={0.5} width={660} height={CELL.height} repeatX={5}>
        <Prize />
      </list>
      <MoreBelow var="imgNext" />
      <box var="boxBelow" x={375} width={750} anchorX={0.5} mouseThrough>
        {children ?? <CloseHint y={46} />}
      </box>
    </box>
    <FingerPlace />
  </view>
);

/**
 * Covers the place where the finger has got these things: who taps on wants to close the list, not
 * to read about what has come to lie there.
 */
export const FingerPlace = () => (
  <box var="boxFinger" width={120} height={120} anchorX={0.5} anchorY={0.5} mouseEnabled />
);

const Prize = () => (
  <box runtime="render.runtime.runtime.RTGetItm" {...CELL}>
    <box name="imgIcon" x={8} width={116} height={116} />
    <Text name="labName" y={120} width={CELL.width} align="center" fontSize={23} bold />
  </box>
);

const centred = { anchorX: 0.5, anchorY: 0.5 };

/** The way out, and another try. */
export const AgainButtons = () => (
  <box var="boxBtn" y={176} width={750} height={96} anchorY={0.5} mouseThrough>
    <JadeButton var="btnConfirm" label="确定" x={226} y={48} width={222} height={88} {...centred} />
    <GoldButton var="btnAgain" x={493} y={48} width={284} height={96} labelSize={32} {...centred} />
  </box>
);
