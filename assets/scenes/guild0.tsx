/** Founds a guild: its name, its notice, and who may join. */

import { Coin, Field, GoldButton, JoiningRules, NoticeField, Text, Window } from '#pieces';

/**
 * Goes to the view and to the window alike, so that the frame always fits. The parts inside have
 * fixed places and do not follow it.
 */
const HEIGHT = 690;

/**
 * `JoiningRules` has from 322 down to the button at 566; anything taller would run into the cost
 * and the button.
 */
export default (
  <view width={690} height={HEIGHT} centerX={0} centerY={0}>
    <Window width={690} height={HEIGHT} title="创建公会" titleVar="labTitle1" cross />
    <Text text="公会名字" x={24} y={84} height={68} valign="middle" fontSize={26} />
    <Field var="iName" x={176} y={84} width={490} prompt="1到10个汉字" />
    <Text text="公告" x={24} y={170} fontSize={26} />
    <NoticeField var="iNotice" x={176} y={166} />
    <JoiningRules x={24} y={322} />
    <hBox var="boxCost" x={60} y={574} height={60} space={10} align="middle">
      <Coin coinType={2} width={54} height={54} />
      <Text var="labCost" fontSize={34} bold />
    </hBox>
    <GoldButton var="btnCreate" x={326} y={566} width={330} height={86} labelSize={34} />
  </view>
);
