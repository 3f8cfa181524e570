/** The war is over: what the guild and the player have done in it. */

import { GoldButton, JadeButton, Text, Window } from '#pieces';

/**
 * Sets a caption over a large number, both centred in the same column of 210. Three such columns
 * stand 216 apart, at 24, 240 and 456, so the last ends at 666 and leaves 24 at the right as at
 * the left. Each number is a field of the view, and the caption is fixed.
 */
const Deed = ({ text, var: field, x }: { text: string; var: string; x: number }) => (
  <>
    <Text text={text} x={x} y={352} width={210} align="center" color="#7a5140" />
    <Text var={field} x={x} y={386} width={210} align="center" fontSize={40} bold color="#8a1f2c" />
  </>
);

/**
 * The texts come after the window, so they are drawn over its picture. The golden button starts 4
 * higher and is 4 taller than the other, so both end at 556.
 */
export default (
  <view width={690} height={590} centerX={0} centerY={0}>
    <Window width={690} title="收兵">
      <image skin="ui/clan_war/jiesuan.png" x={10} y={38} />
    </Window>
    <Text var="labName" y={300} width={690} align="center" fontSize={30} bold />
    <Deed text="帮派积分排名：" var="labRank" x={24} />
    <Deed text="占城点数：" var="labFieldNum" x={240} />
    <Deed text="个人击杀：" var="labKillNum" x={456} />
    <JadeButton var="btnRank" label="查看排名" x={56} y={478} width={270} height={78} />
    <GoldButton var="btnClose" label="返回" x={354} y={474} width={290} height={82} />
  </view>
);
