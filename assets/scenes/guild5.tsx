/** Who may join the guild, and the way to look for more members. */

import { GoldButton, JadeButton, JoiningRules, Window } from '#pieces';

export default (
  <view width={690} height={460} centerX={0} centerY={0}>
    <Window width={690} height={460} title="入会条件" titleVar="labTitle1" cross />
    <JoiningRules x={24} y={92} />
    <JadeButton var="btnRecruit" label="发招募" x={40} bottom={30} width={270} height={82} />
    <GoldButton var="btnConfirm" label="保存" x={340} bottom={28} width={310} height={86} />
  </view>
);
