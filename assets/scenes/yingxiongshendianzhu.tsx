/** The frame of the heroes' palace: its pages lie in it. */

import { Bar, fullScreen, TopBar } from '#pieces';

/**
 * Stacks a ground, a box for the page, the top bar and four tabs, in that order, so that bar and
 * tabs are drawn over the page. The content box lets touches through where it is empty.
 */
export default (
  <view {...fullScreen}>
    <image
      var="imgAdptBg"
      skin="ui/baseImg/ground.png"
      left={-200}
      right={-200}
      top={0}
      bottom={0}
    />
    <box var="boxContent" left={0} right={0} top={0} bottom={0} mouseThrough />
    <box var="boxhead" width={750} height={98} centerX={0} mouseThrough>
      <TopBar var="cointips" />
    </box>
    <Bar
      pages={{
        var: 'tabCardOper',
        items: [
          { text: '升星', sign: 'star', dot: 'imgTipStar' },
          { text: '献祭', sign: 'sacrifice' },
          { text: '回退', sign: 'reset' },
          { text: '共鸣', sign: 'crystal', dot: 'imgTipMakeStuff' },
        ],
      }}
    />
  </view>
);
