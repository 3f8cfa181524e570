/** What things cost, what the player has, and how strong something is. */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { tagFor } from '#scene/tagFor';
import { BEYOND } from './bars';
import { Coin } from './costs';
import { GoldText, PaleText, Text } from './texts';

type BoxProps = Elements['box'];
type LineProps = Elements['hBox'];

interface AmountProps extends LineProps {
  /** Fields of the view for the icon and the number. */
  iconVar?: string;
  labVar?: string;
}

/** An amount with its icon: `view.labGold.text = '300'`, and `view.imgGold.coinType = 1`. */
export const Amount = ({ iconVar, labVar, ...props }: AmountProps) => (
  <hBox runtime="render.runtime.runtime.RTResCnt" height={40} space={6} align="middle" {...props}>
    <Coin name="icon" var={iconVar} />
    <Text name="num" var={labVar} fontSize={24} bold />
  </hBox>
);

/** The combat power of something: `view.boxScore.cp = 128450`. */
export const Score = (props: BoxProps) => (
  <box runtime="render.runtime.runtime.ScoreBox" width={300} height={52} {...props}>
    <image skin="ui/baseImg/zhanlidi.png" width={300} height={52} />
    <PaleText text="战力" x={70} height={44} valign="middle" />
    <GoldText name="num" x={126} height={44} valign="middle" fontSize={28} />
  </box>
);

interface AttributeProps extends BoxProps {
  /** Which of the attribute rows, such as "render.runtime.abi.AbiC5". */
  runtime?: string;
  children?: Child;
}

/** A row with an attribute on a ground, which every other row shows. */
export const BandedAttribute = ({ width = 472 }: { width?: number }) => (
  <box runtime="render.runtime.runtime.RTAbiCell" width={width} height={36}>
    <image name="imgBg" skin="ui/baseImg/zhezhao1.png" alpha={0.08} width={width} height={36} />
    <Text name="labName" x={18} height={36} valign="middle" />
    <Text name="labAttr" right={18} height={36} valign="middle" bold />
  </box>
);

/**
 * An attribute, and behind it what the next level adds; data:
 * `{ first: type, second: value, three: gain }`.
 */
export const GainingAttribute = ({ width = 420 }: { width?: number }) => (
  <box runtime="render.runtime.abi.AbiC7" width={width} height={44}>
    <Text name="labName" height={44} valign="middle" fontSize={27} color="#7a5140" />
    <Text name="labAttr" x={120} height={44} valign="middle" fontSize={30} color="#4e2a26" bold />
    <Text name="markAttr" x={220} height={44} valign="middle" fontSize={32} color="#1c6b40" bold />
  </box>
);

/** A row with an attribute. Further children are what its kind of row shows besides. */
export const Attribute = ({ children, width = 290, ...props }: AttributeProps) => (
  <box runtime="render.runtime.runtime.RTAbiCell" width={width} height={36} {...props}>
    <image name="tipimg" skin="ui/baseImg/img_shuxingtiao1.png" y={11} />
    <Text name="labName" x={22} height={36} valign="middle" fontSize={22} />
    <Text name="labAttr" x={130} height={36} valign="middle" fontSize={22} bold />
    {children}
  </box>
);

/** One of the currencies in the strip, on a pill of its own; a tap leads to more of it. */
const Currency = ({ wealth, x, width }: { wealth: number; x: number; width: number }) => (
  <box name={`coin${wealth}`} x={x} y={76} width={width} height={36}>
    <image skin="ui/baseImg/pill.png" left={0} right={0} height={36} />
    <image name="icon" x={-4} y={-3} width={42} height={42} />
    <PaleText
      name="num"
      left={40}
      right={32}
      height={36}
      align="center"
      valign="middle"
      fontSize={22}
    />
    <image name="add" skin="ui/baseImg/btn_add.png" right={0} y={1} width={34} height={34} />
    <image
      name="tip"
      skin="ui/baseImg/tip.png"
      right={-4}
      y={-8}
      width={22}
      height={22}
      visible={false}
    />
  </box>
);

/** Wealth ids of the currencies, from the left. */
const CURRENCIES = [3, 5, 15, 80];

const RoleHeadBox = tagFor('render.runtime.runtime.RoleHeadBox', 'box');

/**
 * The player's strip at the top of a screen; it fills itself. Where a page has money of its own,
 * that is the `purse` in place of copper: the number of a resource or an item.
 */
export const TopBar = (props: Parameters<typeof RoleHeadBox>[0]) => (
  <RoleHeadBox x={-14} y={-28} width={778} height={126} {...props}>
    <image skin="ui/baseImg/bar_top.png" left={BEYOND} right={BEYOND} height={126} mouseEnabled />
    <image skin="ui/baseImg/progress_suipian.png" x={116} y={65} width={180} height={10} />
    <image
      name="imgExp"
      skin="ui/baseImg/progress_suipian$bar.png"
      x={116}
      y={65}
      width={180}
      height={10}
    />
    <box name="head" x={25} y={36} width={78} height={78} />
    <image name="imgBorder" skin="ui/baseImg/border.png" x={14} y={25} width={100} height={100} />
    <PaleText name="level" x={25} y={92} width={78} align="center" fontSize={22} />
    <image name="headTip" skin="ui/baseImg/tip.png" x={90} y={30} width={24} height={24} />
    <PaleText name="name" x={116} y={34} width={180} />
    <image name="vipImg" skin="ui/baseImg/v0.png" x={306} y={34} />
    <image name="cpBg" skin="ui/baseImg/pill.png" x={400} y={34} width={160} height={34}>
      <image skin="ui/baseImg/10002.png" x={-4} y={-3} />
      <GoldText
        name="cpNum"
        left={34}
        right={10}
        height={34}
        align="center"
        valign="middle"
        fontSize={22}
      />
    </image>
    {CURRENCIES.map((wealth, at) => (
      <Currency wealth={wealth} x={116 + at * 160} width={150} />
    ))}
  </RoleHeadBox>
);
