/**
 * The frame of the summon hall: its pages lie in it, and the bar makes way while somebody is
 * called.
 */

import { BAR, BarTab, BottomBar, fullScreen, Scene } from '#pieces';
import { tagFor } from '#scene/tagFor';

const RTNav = tagFor('render.runtime.runtime.RTNav', 'tab');

/**
 * How high the picture of the hall is: it is there before its page, which may take long on a slow
 * line.
 */
const HALL = 884;

export default (
  <view {...fullScreen}>
    <Scene var="imgAdptBg" skin="ui/bgs/summonHall.jpg" edge={HALL} top={0} grows />
    <box var="boxContent" left={0} right={0} top={0} bottom={0} mouseThrough />
    <BottomBar var="imgTabBg" ani1={{ bottom: { 0: 0, 6: [-BAR - 20, 'cubicIn'] } }}>
      <RTNav var="tabNav1" width={330} height={BAR}>
        <BarTab at={0} sign="summon" text="召唤" dot="imgTipZhao" />
        <BarTab at={1} sign="wish" text="许愿" dot="imgTipXY" />
        <BarTab at={2} sign="timedSummon" text="限时" dot="imgTipLimit" />
      </RTNav>
    </BottomBar>
  </view>
);
