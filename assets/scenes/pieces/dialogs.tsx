/** What dialogs are made of: the dark around them, a line to tick, and the answers. */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { GoldButton, JadeButton, Tick } from './buttons';
import { Well, Window } from './frames';
import { RichText, Text } from './texts';
import { MoreBelow } from './tips';

/** A view that fills any screen: `<view {...fullScreen}>`. */
export const fullScreen = { width: 750, height: 1334, left: 0, right: 0, top: 0, bottom: 0 };

/**
 * Darkens all that lies behind and keeps taps from it; reaches beyond the screen where that has a
 * safe area.
 */
export const Dim = (props: Elements['image']) => (
  <image
    skin="ui/baseImg/zhezhao1.png"
    alpha={0.7}
    mouseEnabled
    left={-5}
    right={-5}
    top={-130}
    bottom={-5}
    {...props}
  />
);

/** The same for great moments, which glow in the dark. */
export const Night = (props: Elements['image']) => (
  <Dim skin="ui/baseImg/night.png" alpha={1} {...props} />
);

/** A line that ticks its box wherever it is tapped, such as for not being asked again. */
export const TickLine = ({ text, ...props }: Elements['box'] & { text: string }) => (
  <box var="boxTips" width={480} height={64} centerX={0} {...props}>
    <hBox centerX={0} centerY={0} space={12} align="middle">
      <Tick var="checkTips" mouseEnabled={false} />
      <Text var="labTips" text={text} fontSize={22} />
    </hBox>
  </box>
);

/** How wide small windows are in which somebody asks. */
export const ASKING = 690;
/** What is asked stands beside him. */
export const asked = { x: 206, width: 464, top: 0, bottom: 0 };

/** Silk or a picture at the left of the window, before which stands what it is about. */
export const Lining = ({ skin, children }: { skin: string; children?: Child }) => (
  <box x={9} top={37} bottom={9} width={188} mouseThrough>
    <image skin={skin} width={188} top={0} bottom={0} />
    {children}
  </box>
);

/** The errand boy, or the cat of the mall where it costs something. */
export const Asker = ({ costs }: { costs?: boolean }) => (
  <Lining skin={`ui/baseImg/lining${costs ? '_jade' : ''}.png`}>
    <image skin={`ui/bgs/asker${costs ? '_cat' : ''}.webp`} width={188} height={300} bottom={0} />
  </Lining>
);

/**
 * Silk for the thing of which the player chooses some: a `Thing` at `onSilk`, or a `NamedThing`
 * over all of it.
 */
export const Silk = ({ children }: { children?: Child }) => (
  <Lining skin="ui/baseImg/lining_jade.png">
    <image skin="ui/baseImg/halo.png" centerX={0} centerY={0} width={228} height={228} />
    {children}
  </Lining>
);

/** Where it lies there. */
export const onSilk = { centerX: 0, centerY: 0 };

/** As large as its window: a thing on the silk, and its name over the paper beside it. */
export const NamedThing = (props: Elements['box']) => (
  <box
    runtime="render.runtime.runtime.RTIconGridWithName1"
    width={ASKING}
    top={0}
    bottom={0}
    mouseThrough
    {...props}
  >
    <box name="ctn" x={41} centerY={14} width={124} height={124} />
    <Text name="name" x={asked.x} y={67} width={asked.width} align="center" fontSize={28} bold />
  </box>
);

/** No and yes; when one of them is hidden, the other stands in the middle. */
export const Answers = (props: Elements['hBox']) => (
  <hBox centerX={0} bottom={44} space={40} {...props}>
    <JadeButton var="btnCancel" label="取消" />
    <GoldButton var="btnConfirm" label="确定" />
  </hBox>
);

/** A question with a line to tick for not being asked again. */
export const TickQuestion = ({ costs = false }) => (
  <view width={ASKING} height={424} centerX={0} centerY={0}>
    <Window width={ASKING} title="提示" imgVar="imgBg">
      <Asker costs={costs} />
    </Window>
    <box {...asked} mouseThrough>
      <RichText
        var="htmlDesc"
        centerX={0}
        y={136}
        width={440}
        align="center"
        fontSize={26}
        lineHeight={30}
      />
      <TickLine width={440} bottom={138} text="本次登录不再提示" />
      <Answers space={16} />
    </box>
  </view>
);

interface HeroPickerProps {
  title: string;
  /** A `NamedHero`. */
  cell: Child;
  /** A `Nothing`, if there may be nobody. */
  nobody?: Child;
  /** Height of what lies below the heroes. */
  foot: number;
  /** False if the cells mark the chosen hero themselves. */
  selectEnable?: boolean;
  children: Child;
}

/** A window in which the player chooses one of some heroes. `fitRows` makes it lower for few. */
export const HeroPicker = ({
  title,
  cell,
  nobody,
  foot,
  selectEnable = true,
  children,
}: HeroPickerProps) => (
  <view width={690} height={622 + foot} centerX={0} centerY={0}>
    <Window width={690} title={title} cross />
    <Well x={20} top={62} bottom={foot} width={650} />
    <list
      var="listCard"
      selectEnable={selectEnable}
      x={34}
      top={76}
      bottom={foot + 12}
      width={622}
      repeatX={4}
      spaceX={40}
      spaceY={14}
    >
      {cell}
    </list>
    {nobody}
    <MoreBelow bottom={foot - 6} />
    <box width={690} height={foot} bottom={0} mouseThrough>
      {children}
    </box>
  </view>
);
