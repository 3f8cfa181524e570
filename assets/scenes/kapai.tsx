/** The hero screen: its pages lie between the player's strip and the bar with their tabs. */

import { Backdrop, CloseButton, Dot, fullScreen, PaleText, TopBar } from '#pieces';
import type { Elements } from '#scene/elements';
import { tagFor } from '#scene/tagFor';

const RTNav = tagFor('render.runtime.runtime.RTNav', 'tab');

const BAR = 116;
const STRIP = 98;

type PlaceProps = Elements['box'] & { skin: string; text: string; dot: string };

const Sign = ({ skin, text, dot }: PlaceProps) => (
  <>
    <image skin={`ui/heroList/${skin}.png`} x={27} y={14} width={56} height={56} />
    <PaleText text={text} y={74} width={110} align="center" />
    <Dot var={dot} x={78} y={8} />
  </>
);

/** A page. */
const Tab = ({ at, ...sign }: PlaceProps & { at: number }) => (
  <box name={`item${at}`} x={at * 110} width={110} height={BAR}>
    <image
      name="select"
      skin="ui/baseImg/shade.png"
      x={4}
      y={10}
      width={102}
      height={98}
      visible={false}
    />
    <Sign {...sign} />
  </box>
);

/** A screen of its own. */
const Way = ({ var: name, x, ...sign }: PlaceProps & { var: string }) => (
  <scaleButton var={name} x={x} width={110} height={BAR}>
    <Sign {...sign} />
  </scaleButton>
);

export default (
  <view {...fullScreen}>
    <Backdrop var="imgAdptBg" skin="ui/bgs/img_houjiebg.jpg" />
    <box
      var="boxContent"
      width={750}
      height={1334 - STRIP - BAR}
      centerX={0}
      top={STRIP}
      bottom={BAR}
      mouseThrough
    />
    <box width={750} height={STRIP} centerX={0} mouseThrough>
      <TopBar var="cointips" />
    </box>
    <box var="boxTab" width={750} height={BAR} left={0} right={0} bottom={0}>
      <image skin="ui/baseImg/bar_bottom.png" left={-6} right={-6} height={BAR + 6} mouseEnabled />
      <box width={750} height={BAR} centerX={0} mouseThrough>
        <RTNav var="tabCardFunc" width={220} height={BAR}>
          <Tab at={0} skin="tabHeroes" text="英雄" dot="imgTipCard" />
          <Tab at={1} skin="tabCodex" text="图鉴" dot="imgTipLibra" />
        </RTNav>
        <Way var="BtnSuper" x={220} skin="tabLords" text="领主" dot="imgTipSuper" />
        <Way var="btnHonour" x={330} skin="tabGlory" text="封神殿" dot="imgTipFS" />
        <CloseButton x={652} y={22} />
      </box>
    </box>
  </view>
);
