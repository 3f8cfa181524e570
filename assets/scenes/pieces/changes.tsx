/** Where the player chooses what a hero wears in one place. */

import type { Elements } from '#scene/elements';
import { GoldButton, JadeButton } from './buttons';
import { Row, Window } from './frames';
import { Thing } from './items';
import { RichText, Text } from './texts';
import { MoreBelow } from './tips';
import { Nothing } from './words';

const WIDTH = 592;
const HEIGHT = 132;

interface ChangeWindowProps {
  title: string;
  /** What the button of each row says. */
  wear: string;
  /** Said when there is nothing to choose. */
  nothing: string;
  /** Lower for short lists. */
  height?: number;
}

/** What he has on stands above, all else that would fit below it; its manager is a `ChangeList`. */
export const ChangeWindow = ({ title, wear, nothing, height = 900 }: ChangeWindowProps) => (
  <view width={640} height={height} centerX={0} centerY={0}>
    <Window width={640} title={title} cross />
    <Choice var="boxEquip" x={24} y={76} />
    <box var="boxList" x={24} y={222} width={WIDTH} height={height - 256}>
      <list
        var="listEquip"
        width={WIDTH}
        top={0}
        bottom={0}
        repeatX={1}
        spaceY={14}
        vScrollBarSkin=""
      >
        <Choice wear={wear} />
      </list>
    </box>
    <MoreBelow bottom={6} />
    <Nothing
      kind="forge"
      var="imgNil"
      text={nothing}
      button={{ var: 'btnWay', label: '获取途径' }}
      y={380}
    />
  </view>
);

/**
 * Without a word for its button it is the one that he has on. Its 卸下 changes places with the picture:
 * the list of an empty place begins with a 穿戴 there.
 */
const Choice = ({ wear, ...props }: Elements['box'] & { wear?: string }) => (
  <box width={WIDTH} height={HEIGHT} {...props}>
    <Row kind={wear ? 'open' : 'pale'} width={WIDTH} height={HEIGHT} />
    <Thing name="thing" size={108} x={wear ? 14 : 468} y={11} />
    <Text name="name" x={138} y={16} width={262} fontSize={26} bold />
    <RichText name="attrs" x={138} y={54} width={264} fontSize={22} leading={0} />
    <Text name="score" x={138} y={88} fontSize={22} color="#7a5140" />
    <Text name="gain" x={280} y={86} fontSize={24} color="#29794f" bold />
    {wear ? (
      <GoldButton name="wear" label={wear} x={408} y={28} width={168} height={76} />
    ) : (
      <JadeButton name="off" label="卸下" x={14} y={28} width={108} height={76} />
    )}
  </box>
);
