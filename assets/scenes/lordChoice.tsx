/** Which lord goes with a line-up, and which array he brings. */

import {
  GoldButton,
  JadeButton,
  PaleText,
  RichText,
  Row,
  SkillCell,
  Switch,
  Text,
  Window,
} from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * A window with two lists in the same rectangle, one of lords and one of arrays, under a switch
 * with two words. As they cover each other, one has to be hidden while the other is in use. Their
 * cells differ in class and content but share the ground, the size and the two buttons of Acts.
 */
const RelicOperCell = tagFor('render.runtime.relic.RelicOperCell', 'box');
/**
 * In this cell, as in the other, 卸下 lies over the picture at the left and the main button over the
 * one at the right, so which of them is visible decides how a row looks. The label for a locked
 * array also falls within the main button's place.
 */
const CircleSelBox = tagFor('render.runtime.relic.CircleSelBox', 'box');

/**
 * Cell and ground both take this size, so they stay equal. Four rows with their gaps need 4 × 176
 * + 3 × 12 = 740 and fit into the 760 of a list; a fifth has to be scrolled to.
 */
const SIZE = { width: 642, height: 176 };

/** A chosen row has 卸下 where others have their picture, so that a second tap never takes it back. */
const Acts = () => (
  <>
    <GoldButton name="act" x={470} y={53} width={160} height={70} />
    <JadeButton name="drop" label="卸下" x={16} y={53} width={120} height={70} />
  </>
);

export default (
  <view width={690} height={960} centerX={0} centerY={0}>
    <Window width={690} height={960} title="领主" cross>
      <box y={84} width={690} height={56} mouseThrough>
        <Switch var="tabKind" words={[{ text: '领主' }, { text: '阵法' }]} />
      </box>
      <list var="listLord" x={24} y={156} width={642} height={760} repeatX={1} spaceY={12}>
        <RelicOperCell {...SIZE}>
          <Row {...SIZE} />
          <image name="ctn" x={16} y={28} width={120} height={120} />
          <image name="chosen" x={506} y={28} width={120} height={120} />
          <Text name="label" x={156} y={18} fontSize={30} bold />
          <Text name="name" x={240} y={22} fontSize={25} color="#7a5140" />
          <Text name="team" x={328} y={23} fontSize={22} color="#1c6b40" />
          <list name="listSkill" x={152} y={62} width={316} height={100} repeatY={1} spaceX={6}>
            <SkillCell scaleX={0.72} scaleY={0.72} />
          </list>
          <Acts />
        </RelicOperCell>
      </list>
      <list var="listArray" x={24} y={156} width={642} height={760} repeatX={1} spaceY={12}>
        <CircleSelBox {...SIZE}>
          <Row {...SIZE} />
          <image name="ctn" x={16} y={28} width={116} height={116} />
          <image name="chosen" x={508} y={28} width={116} height={116} />
          <Text name="name" x={156} y={30} fontSize={30} bold />
          <RichText name="htmlDesc" x={156} y={84} width={300} fontSize={25} />
          <image name="locked" skin="ui/baseImg/img_suo.png" x={528} y={36} />
          <PaleText name="unAct" text="未解锁" x={470} y={96} width={160} align="center" />
          <Acts />
        </CircleSelBox>
      </list>
    </Window>
  </view>
);
