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
  /** False if the hero can't take it off, only exchange it. */
  comesOff?: boolean;
}

/** What the hero wears, and below it what else would fit. Its manager is a `ChangeList`. */
export const ChangeWindow = ({
  title,
  wear,
  nothing,
  height = 900,
  comesOff = true,
}: ChangeWindowProps) => (
  <view width={640} height={height} centerX={0} centerY={0}>
    <Window width={640} title={title} cross />
    <Choice var="boxEquip" isTurned={comesOff} x={24} y={76} />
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

/** Positions of a row's button. */
const RIGHT = { x: 408, width: 168 };
const LEFT = { x: 14, width: 108 };

type ChoiceProps = Elements['box'] & {
  /** Label of the button; without one, it is what the hero wears. */
  wear?: string;
  /**
   * Whether button and picture change places, so that 卸下 isn't where the list of an empty place
   * begins with a 穿戴.
   */
  isTurned?: boolean;
};

const Choice = ({ wear, isTurned = false, ...props }: ChoiceProps) => (
  <box width={WIDTH} height={HEIGHT} {...props}>
    <Row kind={wear ? 'open' : 'pale'} width={WIDTH} height={HEIGHT} />
    <Thing name="thing" size={108} x={isTurned ? 468 : 14} y={11} />
    <Text name="name" x={138} y={16} width={262} fontSize={26} bold />
    <RichText name="attrs" x={138} y={54} width={264} fontSize={22} leading={0} />
    <Text name="score" x={138} y={88} fontSize={22} color="#7a5140" />
    <Text name="gain" x={280} y={86} fontSize={24} color="#29794f" bold />
    {wear ? (
      <GoldButton name="wear" label={wear} y={28} height={76} {...RIGHT} />
    ) : (
      <JadeButton name="off" label="卸下" y={28} height={76} {...(isTurned ? LEFT : RIGHT)} />
    )}
  </box>
);
