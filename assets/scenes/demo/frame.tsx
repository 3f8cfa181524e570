/** The frame of the demo page: a sheet for the page that is chosen below. */

import { GoldText, PaleText, Title } from '#pieces';

const PAGES = [
  '控件',
  '列表',
  '文字',
  '图片',
  '角色',
  '特效',
  '伙伴',
  '数量',
  '物品',
  '动态',
  '部件',
  '窗口',
];
/**
 * With twelve pages a tab is 62.5 wide, enough for two characters of 24. A further page narrows
 * all the tabs, to about 57.7.
 */
const WIDTH = 750 / PAGES.length;

/**
 * The highlight comes first so that the label is drawn over it, and leaves 6 free on either side.
 */
const PageTab = ({ text, at }: { text: string; at: number }) => (
  <box name={`item${at}`} x={at * WIDTH} width={WIDTH} height={110}>
    <image
      name="selectBox"
      skin="ui/baseImg/row.png"
      tint="#e5b04f"
      alpha={0.35}
      x={6}
      y={14}
      width={WIDTH - 12}
      height={84}
    />
    <PaleText text={text} fontSize={24} width={WIDTH} height={112} align="center" valign="middle" />
  </box>
);

/**
 * The page's box is held by top and bottom: at a height of 1334 it gets 1334 - 90 - 134 = 1110,
 * the height of the demo pages. The toast rests at alpha 0; its animation fades it in by frame 4,
 * holds it until 28 and ends at 0 again by 36.
 */
export default (
  <view left={0} right={0} top={0} bottom={0}>
    <image skin="ui/bgs/img_houjiebg.jpg" centerX={0} centerY={0} />
    <box width={750} centerX={0} top={0} bottom={0}>
      <image skin="ui/baseImg/window.png" x={10} width={730} top={36} bottom={124} />
      <Title var="labTitle" centerX={0} y={8} />
      <box var="boxPage" width={750} top={90} bottom={134} />
    </box>
    <image skin="ui/baseImg/bar_bottom.png" left={0} right={0} bottom={0} height={110} />
    <tab var="tabPage" width={750} height={110} centerX={0} bottom={0}>
      {PAGES.map((text, at) => (
        <PageTab text={text} at={at} />
      ))}
    </tab>
    <GoldText
      var="labToast"
      centerX={0}
      bottom={150}
      alpha={0}
      ani1={{ alpha: { 0: 0, 4: 1, 28: 1, 36: 0 } }}
    />
  </view>
);
