/** The hero screen: its pages lie between the player's strip and the bar with their tabs. */

import { BAR, Backdrop, BarButton, BarTab, BottomBar, fullScreen, TopBar } from '#pieces';
import { tagFor } from '#scene/tagFor';

const RTNav = tagFor('render.runtime.runtime.RTNav', 'tab');

/** Height of the strip. */
const STRIP = 98;

const sign = (name: string) => `ui/heroList/${name}.png`;

export default (
  <view {...fullScreen}>
    <Backdrop var="imgAdptBg" skin="ui/bgs/img_houjiebg.jpg" />
    {/* Looks over the edge of the page. */}
    <box var="Model" centerX={-78} y={262} />
    <box
      var="boxContent"
      width={750}
      height={fullScreen.height - STRIP - BAR}
      centerX={0}
      top={STRIP}
      bottom={BAR}
      mouseThrough
    />
    <box width={750} height={STRIP} centerX={0} mouseThrough>
      <TopBar var="cointips" />
    </box>
    <BottomBar var="boxTab">
      <RTNav var="tabCardFunc" width={220} height={BAR}>
        <BarTab at={0} skin={sign('tabHeroes')} text="英雄" dot="imgTipCard" />
        <BarTab at={1} skin={sign('tabCodex')} text="图鉴" dot="imgTipLibra" />
      </RTNav>
      <BarButton
        var="BtnSuper"
        x={220}
        skin={sign('tabLords')}
        text="领主"
        dot="imgTipSuper"
        opensLater
      />
      <BarButton
        var="btnHonour"
        x={330}
        skin={sign('tabGlory')}
        text="封神殿"
        dot="imgTipFS"
        opensLater
      />
    </BottomBar>
  </view>
);
