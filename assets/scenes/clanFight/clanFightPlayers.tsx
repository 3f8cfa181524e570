/**
 * Who is at an island: those who want it, those who hold it, and those of them who fight right now.
 */

import { GoldButton, MoreBelow, Nothing, PlayerHead, Row, Switch, Text, Window } from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * Lays two lists into one rectangle below a three-part switch: one of single players with a button
 * to attack, one of pairs already fighting. Neither list is hidden here, so the choice of which
 * one shows must come from outside the layout, and the two hints for more rows share one place in
 * the same way. A row's design stands once inside its list and is repeated for the entries.
 */
const ToFightBox = tagFor('render.clan.clanFight.runtime.ToFightBox', 'box');
const FightingBox = tagFor('render.clan.clanFight.runtime.FightingBox', 'box');
/**
 * Stands twice in each pair with the same child names on both sides, so the same class can fill
 * either of them.
 */
const FightingPlayer = tagFor('render.clan.clanFight.runtime.FightingPlayer', 'box');

/**
 * Goes to the cell and to its ground alike, so that the two cannot drift apart.
 */
const ROW = { width: 642, height: 116 };
/**
 * Holds a side with its margins: 14 above, 120 of content and 14 below make 148.
 */
const PAIR = { width: 642, height: 148 };
/**
 * Leaves 24 on either side of the 690. With gaps of 12, five single rows take 5 × 128 = 640 of the
 * 700, and part of the sixth shows.
 */
const LIST = { x: 24, y: 152, width: 642, height: 700 } as const;

/** The one on the right is turned towards him on the left. */
const Side = ({ name, isRight }: { name: string; isRight?: boolean }) => {
  // Mirrors the text around the head with a gap of 14: on the left the head ends at 90 and the
  // text begins at 104, on the right the text ends at 8 + 178 = 186 and the head begins at 200.
  const text = { x: isRight ? 8 : 104, width: 178, align: isRight ? 'right' : 'left' } as const;
  return (
    <FightingPlayer name={name} x={isRight ? 340 : 14} y={14} width={290} height={120}>
      <PlayerHead name="head" x={isRight ? 200 : 0} y={14} size={90} />
      <Text name="name" {...text} y={4} fontSize={25} bold />
      <Text name="title" {...text} y={38} fontSize={22} color="#7a5140" />
      <Text name="cp" {...text} y={66} fontSize={22} color="#8f4404" />
      <Text name="jingLi" {...text} y={94} fontSize={22} color="#1c6b40" />
    </FightingPlayer>
  );
};

/**
 * In both cells the Row comes first, because later children are drawn over earlier ones and it
 * would otherwise cover them.
 */
export default (
  <view width={690} height={900} centerX={0} centerY={0}>
    <Window width={690} height={900} titleVar="fieldName" cross />
    <box y={76} width={690} height={56} mouseThrough>
      <Switch var="tabClanQueue" words={[{ text: '进攻' }, { text: '防守' }, { text: '交战' }]} />
    </box>
    <list
      var="listPlayers"
      {...LIST}
      repeatX={1}
      spaceY={12}
      vScrollBarSkin=""
      selectEnable={false}
    >
      <ToFightBox {...ROW}>
        <Row {...ROW} />
        <PlayerHead name="head" x={16} y={16} size={84} />
        <Text name="playerName" x={126} y={14} fontSize={27} bold />
        <Text name="title" x={126} y={50} fontSize={22} color="#7a5140" />
        <Text name="labState" x={232} y={50} fontSize={22} color="#1f5590" />
        <Text name="cp" x={126} y={80} fontSize={22} color="#8f4404" />
        <Text name="jingLi" x={330} y={80} fontSize={22} color="#1c6b40" />
        <GoldButton name="btnFight" label="进攻" x={468} y={23} width={160} height={70} />
      </ToFightBox>
    </list>
    <list
      var="listFighting"
      {...LIST}
      repeatX={1}
      spaceY={12}
      vScrollBarSkin=""
      selectEnable={false}
    >
      <FightingBox {...PAIR}>
        <Row {...PAIR} />
        <Side name="boxLeft" />
        <Side name="boxRight" isRight />
        <image skin="ui/baseImg/10002.png" x={299} y={34} width={44} height={44} />
        <Text name="time" x={261} y={84} width={120} align="center" fontSize={22} bold />
      </FightingBox>
    </list>
    <Nothing var="imgNothing" text="这里还没有人" kind="friends" y={300} />
    <MoreBelow var="imgNext" bottom={26} />
    <MoreBelow var="imgNextDuel" bottom={26} />
  </view>
);
