/**
 * Achievements: how many points they have brought, what these bring, and what there is to reach,
 * chapter by chapter.
 */

import {
  Dot,
  EdgeTabs,
  GoldButton,
  GoldText,
  Heading,
  JadeButton,
  MoreBelow,
  Nothing,
  Page,
  PaleText,
  Row,
  Scene,
  Shine,
  Text,
  Thing,
} from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * Where the picture ends and the pages begin: the scene takes it as its edge, boxTotal and boxList
 * as their top, so they move together.
 */
const EDGE = 404;
/**
 * The width of a gift and so the distance from knot to knot. That holds while listRwds has no
 * spaceX; a gap there would tear the cord apart.
 */
const STEP = 150;
/**
 * Two less than the 26 at which a knot is drawn, so that the cord overlaps the knots by 1 at both
 * ends. It runs from 12 - 75 = -63 to 63, while the knot before ends at 62 + 26 - 150 = -62 and
 * its own begins at 62.
 */
const KNOT = 24;
/**
 * Lets a runtime class be written in JSX like the tags around it, with a box as its base.
 */
const FillRing = tagFor('render.runtime.runtime.FillRing', 'box');

/** What so many points bring; the cord comes from the one before. */
const PointGift = () => (
  <box runtime="render.taskMap.runtime.AchRwdBox" width={STEP} height={176}>
    <progressBar
      name="cord"
      skin="ui/baseImg/bar.png"
      x={KNOT / 2 - STEP / 2}
      y={121}
      width={STEP - KNOT}
      height={18}
    />
    <image name="light" skin="ui/baseImg/halo.png" x={5} y={-14} width={140} height={140} />
    <Thing name="thing" x={33} y={14} />
    <image name="had" skin="ui/baseImg/had.png" x={90} y={72} width={34} height={34} />
    <image name="knot" x={62} y={117} width={26} height={26} />
    <Text name="need" y={146} width={STEP} align="center" fontSize={24} bold />
    <Dot name="dot" x={106} y={2} />
    <box name="btnReq" x={13} width={124} height={170} />
  </box>
);

/** In the order of their tabs. */
const chapters = [
  { text: '成长', sign: 'level' },
  { text: '征战', sign: 'fight' },
  { text: '收藏', sign: 'codex' },
  { text: '交友', sign: 'friends' },
  { text: '商贸', sign: 'shop' },
];

/**
 * Word and sign are fixed by the entry, while ring, points and count carry names for the runtime
 * class to fill. The ring has the same square of 92 as the medal, so it runs around it, and the
 * sign of 46 sits in the middle: 22 + (92 - 46) / 2 = 45.
 */
const Chapter = ({ text, sign }: (typeof chapters)[number]) => (
  <box runtime="render.taskMap.runtime.AchTypeBox" width={136} height={158}>
    <image skin="ui/baseImg/medal_ink.png" x={22} width={92} height={92} />
    <image skin={`ui/signs/${sign}.png`} tint="#fff3d6" x={45} y={23} width={46} height={46} />
    <FillRing name="ring" x={22} width={92} height={92} />
    <image name="tag" skin="ui/taskMap/tag.png" x={76} y={-8} width={64} height={34} />
    <PaleText name="points" x={76} y={-8} width={64} height={30} align="center" valign="middle" />
    <Text text={text} y={96} width={136} align="center" fontSize={26} bold />
    <Text name="count" y={128} width={136} align="center" fontSize={23} color="#7a5140" />
  </box>
);

/**
 * Unlike the other cells this one has no runtime class, so title, deed and points have to be
 * filled from outside, by these names.
 */
const Written = () => (
  <box width={702} height={50}>
    <image skin="ui/baseImg/row_pale.png" width={702} height={46} alpha={0.6} />
    <Text name="title" x={20} height={46} valign="middle" fontSize={26} bold color="#8a1f2c" />
    <Text name="deed" x={240} height={46} valign="middle" />
    <Text name="points" right={20} height={46} valign="middle" fontSize={26} bold color="#1c6b40" />
  </box>
);

/**
 * One place for take, go, off and lock. They are alternatives: if two were visible, they would lie
 * on each other.
 */
const BUTTON = { x: 526, y: 24, width: 160, height: 70 };

/**
 * tag and points are given no x, so their place in the line of the title is left to the runtime
 * class; both need the same one, or the figures slip off their tag. count begins at 336, 12 behind
 * the end of the bar at 118 + 206 = 324. The dot comes last and so stays above the seal and the
 * buttons.
 */
const Achievement = () => (
  <box runtime="render.taskMap.runtime.AchListBox" width={702} height={118}>
    <Shine name="light" width={702} height={118} />
    <Row name="ground" width={702} height={118} />
    <list name="things" x={18} y={17} width={84} height={84} repeatY={1}>
      <Thing />
    </list>
    <Text name="title" x={118} fontSize={28} bold />
    <image name="tag" skin="ui/taskMap/tag.png" y={16} width={66} height={34} />
    <PaleText name="points" y={16} width={66} height={32} align="center" valign="middle" />
    <Text name="deed" x={118} y={53} color="#7a5140" />
    <progressBar name="bar" skin="ui/baseImg/bar_jade.png" x={118} y={88} width={206} height={18} />
    <Text name="count" x={336} y={82} fontSize={23} color="#7a5140" />
    <GoldButton name="take" {...BUTTON} />
    <JadeButton name="go" {...BUTTON} />
    <JadeButton name="off" disabled labelSize={24} {...BUTTON} />
    <Text name="lock" {...BUTTON} align="center" valign="middle" color="#7a5140" />
    <image name="seal" skin="ui/baseImg/tx_ylq.png" x={562} y={16} />
    <Dot name="dot" x={674} y={0} />
  </box>
);

/**
 * The overview is put before the chapters, so a chapter's tab is one further than its index: the
 * first chapter, at 0, has tab 1 and dot1. Adding or moving a chapter shifts both the tabs and the
 * medals. The five medals take 5 * 136 + 4 * 8 = 712, which from x 19 leaves 19 on the right as
 * well; a sixth wouldn't fit. boxTotal and boxList cover the same area, so the tab has to decide
 * which of them is visible.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene skin="ui/bgs/achievements.jpg" edge={EDGE} top={0}>
        <box var="Model" x={648} y={396} mouseEnabled={false} />
        <PaleText text="成就点" x={28} y={26} fontSize={26} />
        <GoldText var="labAchPoint" x={28} y={56} fontSize={72} />
        <PaleText var="labAchProg" x={30} y={146} fontSize={26} />
        <EdgeTabs
          var="tabT"
          tabs={[{ text: '总览' }, ...chapters].map(({ text }, at) => ({ text, dot: `dot${at}` }))}
        />
      </Scene>
    }
  >
    <box var="boxTotal" width={750} top={EDGE} bottom={116} mouseThrough>
      <list var="listRwds" x={0} y={26} width={750} height={180} repeatY={1} hScrollBarSkin="">
        <PointGift />
      </list>
      <hBox var="ListAchType" x={19} y={232} height={158} space={8} mouseThrough>
        {chapters.map((chapter) => (
          <Chapter {...chapter} />
        ))}
      </hBox>
      <Heading text="最近写下的" x={24} y={408} />
      <list var="ListAchRec" x={24} top={456} bottom={20} width={702} spaceY={2} vScrollBarSkin="">
        <Written />
      </list>
      <Nothing
        kind="books"
        of="ListAchRec"
        text="卷轴还空着，写下第一件事吧"
        top={456}
        bottom={20}
      />
      <MoreBelow var="imgArrowT4" bottom={4} />
    </box>
    <box var="boxList" width={750} top={EDGE} bottom={116} mouseThrough>
      <list var="ListAchProg" x={24} top={20} bottom={12} width={702} spaceY={12} vScrollBarSkin="">
        <Achievement />
      </list>
      <MoreBelow bottom={4} />
    </box>
  </Page>
);
