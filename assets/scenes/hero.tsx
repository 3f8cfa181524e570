/**
 * A single hero: himself above, his development on a sheet below, and the tabs at the bottom. Each part has a file of its
 * own in `hero/`.
 */

import { CloseButton, Dot, fullScreen, PaleText, Window } from '#pieces';
import type { Elements } from '#scene/elements';
import { tagFor } from '#scene/tagFor';
import { Arrows, BaseButtons, TopButtons } from './hero/buttons';
import { DetailsPage } from './hero/details';
import { GradePage } from './hero/grade';
import { Identity, Land } from './hero/identity';
import { BAR, Page, SHEET } from './hero/layout';
import { StarPage } from './hero/star';

const RTNav = tagFor('render.runtime.runtime.RTNav', 'tab');

/** A tab of the sheet; what it is called may change with the hero. */
const SubTab = ({
  at,
  text,
  skin,
  children,
}: { at: number; text: string; skin: string } & Elements['box']) => (
  <box var={`subItem${at}`} name={`item${at}`} x={at * 138} width={138} height={60}>
    <image name="icon" skin={`ui/hero/${skin}.png`} x={14} y={11} width={36} height={36} />
    <PaleText
      name="label"
      text={text}
      x={50}
      width={70}
      height={58}
      align="center"
      valign="middle"
    />
    {children}
  </box>
);

/** A tab at the bottom. Some are only there for some heroes, so that each is known by a tag of its own. */
const MainTab = ({
  at,
  tag,
  text,
  dot,
}: {
  at: number;
  tag: string;
  text: string;
  dot: string;
}) => (
  <box name={`item${at}`} tag={tag} x={at * 110} width={110} height={BAR}>
    <image
      name="select"
      skin="ui/baseImg/shade.png"
      x={4}
      y={10}
      width={102}
      height={98}
      visible={false}
    />
    <image skin={`ui/hero/${tag}.png`} x={27} y={14} width={56} height={56} />
    <PaleText text={text} y={74} width={110} align="center" />
    <Dot var={dot} x={78} y={8} />
  </box>
);

/** Room for the pages of other features, which lie where the sheet lies. */
const Guest = (props: Elements['box']) => (
  <box
    width={750}
    height={SHEET}
    centerX={0}
    bottom={BAR}
    visible={false}
    mouseThrough
    {...props}
  />
);

export default (
  <view {...fullScreen}>
    <box
      var="boxTop"
      width={750}
      height={1334 - BAR - SHEET}
      left={0}
      right={0}
      top={0}
      bottom={BAR + SHEET}
      mouseThrough
    >
      <Land />
      <box width={750} height={1334 - BAR - SHEET} top={0} bottom={0} centerX={0} mouseThrough>
        <Identity />
        <Arrows />
        <BaseButtons />
        <TopButtons />
      </box>
    </box>

    <box var="boxBase" width={750} height={SHEET} centerX={0} bottom={BAR}>
      <Window width={750} height={SHEET} />
      <tab var="TabSubType" x={30} y={12} width={690} height={60}>
        <image var="imgsel" skin="ui/baseImg/yeqian.png" width={138} height={60} />
        <SubTab at={0} text="详情" skin="btn_xiangqing" />
        <SubTab at={1} text="升阶" skin="btn_jinjie" />
        <SubTab at={2} text="升星" skin="btn_shengxin" />
        <SubTab at={3} text="装备" skin="btn_zhuangbei" />
        <SubTab at={4} text="绝学" skin="btn_jueji" />
      </tab>
      <DetailsPage />
      <GradePage />
      <StarPage />
      <Page var="boxEquip" />
      <Page var="boxSkill" />
    </box>
    <Guest var="boxFate" />
    <Guest var="boxGem" />
    <Guest var="boxCube" />
    <Guest var="boxBeast" />

    <box var="boxOper" width={750} height={BAR} left={0} right={0} bottom={0}>
      <image skin="ui/baseImg/bar_bottom.png" left={-6} right={-6} height={BAR + 6} mouseEnabled />
      <box width={750} height={BAR} centerX={0} mouseThrough>
        <RTNav var="tabType" width={550} height={BAR}>
          <MainTab at={0} tag="item0" text="伙伴" dot="imgTipSelf" />
          <MainTab at={1} tag="item3" text="命格" dot="imgTipFate" />
          <MainTab at={2} tag="item5" text="宝石" dot="imgTipGem" />
          <MainTab at={3} tag="item6" text="饰品" dot="imgtipcube" />
          <MainTab at={4} tag="item7" text="天赋" dot="imgTipTianFu" />
        </RTNav>
        <CloseButton x={652} y={22} />
      </box>
    </box>
  </view>
);
