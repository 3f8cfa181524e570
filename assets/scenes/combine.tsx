/** The frame of the forge: its pages lie between the player's strip and the bar. */

import { Bar, fullScreen, Paper, TopBar } from '#pieces';

/**
 * Stacks two page holders of full size between the paper and the bars, which come later and are
 * drawn over them. Both holders need mouseThrough: the second covers the first and would otherwise
 * swallow its touches.
 */
const fill = { left: 0, right: 0, top: 0, bottom: 0 };

/**
 * The light lies over the tabs of the bar, so it takes no touches itself.
 */
export default (
  <view {...fullScreen}>
    <Paper var="imgAdptBg" />
    <box var="boxStage" {...fill} mouseThrough />
    <box var="boxJewel" {...fill} mouseThrough />
    <box width={750} height={98} centerX={0} mouseThrough>
      <TopBar var="cointips" />
    </box>
    <Bar
      pages={{
        var: 'tabOper',
        items: [
          { text: '合成', sign: 'forge', dot: 'imgTipEquip' },
          { text: '打造', sign: 'mould', dot: 'tipEquipMake' },
          { text: '护符', sign: 'charm', dot: 'imgTipRune' },
          { text: '异宝', sign: 'treasure', dot: 'imgTipAwake' },
          { text: '熔铸', sign: 'melt' },
        ],
      }}
    >
      <image
        var="tabLight"
        skin="ui/baseImg/lit.png"
        alpha={0.3}
        y={5}
        width={138}
        height={111}
        mouseEnabled={false}
      />
    </Bar>
  </view>
);
