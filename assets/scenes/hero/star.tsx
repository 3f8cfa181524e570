/** The page on which a hero gains stars; the most gifted break their limits there. */

import { GoldButton, Heading, HeroCell, RichText, Row, Stars, Text, Well } from '#pieces';
import { GoodsCell, MaterialCell, More } from './goods';
import { Page } from './layout';

/**
 * Stacks three pages in one rectangle, all hidden at first: StarUp for gaining stars, LimitBreak
 * for breaking limits, and an empty boxRise to be filled from elsewhere. Only one should be
 * visible at a time. Gain is the cell for a value in both built pages; its width is a parameter
 * because StarUp sets the values in one narrow row (162) and LimitBreak in two columns (250).
 */
const Gain = ({ width }: { width: number }) => (
  <box width={width} height={44}>
    <Row width={width} height={44} />
    <Text name="labName" x={14} height={42} valign="middle" fontSize={22} />
    <Text
      name="labAttr"
      right={14}
      height={42}
      valign="middle"
      fontSize={22}
      color="#2d8858"
      bold
    />
  </box>
);

/**
 * The button btnUpStar and the text labtip take the same place near the foot, so one has to give
 * way to the other. The lists stand in centred hBoxes, which keeps the costs and values in the
 * middle however many there are.
 */
const StarUp = () => (
  <Page var="boxStar">
    <box width={690} height={52}>
      <Well width={690} height={52} />
      <hBox x={28} height={52} space={20} align="middle">
        <Stars var="starNow" />
        <image skin="ui/baseImg/arrow.png" width={26} height={26} />
        <Stars var="starNext" />
      </hBox>
      <More var="btnYuLan" text="升星预览" x={530} y={-10} />
    </box>
    <hBox y={64} centerX={0}>
      <list var="listattr" height={44} repeatY={1} spaceX={14}>
        <Gain width={162} />
      </list>
    </hBox>
    <hBox var="boxStarSkill" y={116} centerX={0} space={10} align="middle">
      <Text text="技能提升" fontSize={22} />
      <Text var="labTipSkill" fontSize={22} color="#b93434" bold />
    </hBox>

    <Heading text="升星消耗" y={144} width={690} />
    <hBox y={190} centerX={0} space={26}>
      <list var="listCardStar" height={162} repeatY={1} spaceX={20}>
        <MaterialCell />
      </list>
      <list var="liststarcost" y={14} height={112} repeatY={1} spaceX={6}>
        <GoodsCell />
      </list>
    </hBox>

    <GoldButton var="btnUpStar" label="升星" centerX={0} y={384} />
    <RichText var="labtip" centerX={0} y={408} wordWrap={false} />
  </Page>
);

/**
 * These numbers give both the places and the vars, from skillIcon0 and lock0 to skillIcon5 and
 * lock5. The last icon ends at 5 * 118 + 2 + 96 = 688, within the page's 690, so a seventh
 * wouldn't fit.
 */
const SKILLS = [0, 1, 2, 3, 4, 5];

/**
 * Icons and locks are made in two passes, so every lock is drawn after every icon. For at 3 the
 * icon starts at 356 and its lock at 382. The locks start hidden and take touches themselves, so a
 * visible one gets the tap instead of the icon. The text labmax lies in the middle of boxNext and
 * is meant for when there is no next level; show one or the other. The list listattr1 has room for
 * four values: two columns of 250 with a gap of 8, and two rows of 44 with the same gap.
 */
const LimitBreak = () => (
  <Page var="boxtupo">
    <box width={690} height={52}>
      <Well width={690} height={52} />
      <hBox x={28} height={52} space={12} align="middle">
        <Text text="突破等级" fontSize={22} />
        <Text var="labTuPo" fontSize={26} bold />
      </hBox>
      <More var="btnpriview" text="突破属性" x={530} y={-10} />
    </box>

    <box var="boxUpSkill" y={68} width={690} height={96} mouseThrough>
      {SKILLS.map((at) => (
        <image
          var={`skillIcon${at}`}
          skin="ui/baseImg/slot.png"
          x={at * 118 + 2}
          width={96}
          height={96}
          mouseEnabled
        />
      ))}
      {SKILLS.map((at) => (
        <image
          var={`lock${at}`}
          skin="ui/baseImg/img_suo.png"
          x={at * 118 + 28}
          y={24}
          mouseEnabled
          visible={false}
        />
      ))}
    </box>

    <Heading text="下一级" y={170} width={690} />
    <box var="boxNext" y={210} width={690} height={180} mouseThrough>
      <box x={20} width={124} height={160}>
        <HeroCell var="CostBox" />
        <hBox y={130} centerX={0}>
          <Text var="labnum" fontSize={22} bold />
          <Text var="labmaxcnt" fontSize={22} bold />
        </hBox>
      </box>
      <RichText var="htmlup" x={168} width={500} fontSize={22} />
      <list
        var="listattr1"
        x={168}
        y={66}
        width={510}
        height={96}
        repeatX={2}
        spaceX={8}
        spaceY={8}
      >
        <Gain width={250} />
      </list>
    </box>
    <Text var="labmax" text="已突破所有极限" y={270} width={690} align="center" fontSize={26} />

    <GoldButton var="btnTuPo" label="突破" centerX={0} y={384} />
  </Page>
);

/**
 * The rise of heroes with many stars is a feature of its own, which lays its view into the last
 * one.
 */
export const StarPage = () => (
  <>
    <StarUp />
    <LimitBreak />
    <Page var="boxRise" />
  </>
);
