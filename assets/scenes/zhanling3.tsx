/** The pass whose grand prize the player chooses: it lies on the lotus. */

import { GoldButton, JadeButton, PaleText, PassPage, Thing, WideBox } from '#pieces';

/** From the middle of the picture. */
const PRIZE = { x: 129, y: -84, width: 124, height: 124 };

export default (
  <PassPage
    tasks
    prizes={false}
    onScene={
      <>
        <PaleText text={'大奖由你挑，\n锁定后不再改'} x={32} y={270} fontSize={26} leading={8} />
        <JadeButton var="btnLockCus" label="锁定" x={30} y={364} width={150} height={78} />
        <GoldButton var="btnAct" x={192} y={364} width={214} height={78} />
        <WideBox x={375} y={280} mouseThrough>
          <scaleButton var="btnChoose" {...PRIZE}>
            <image var="imgAdd" skin="ui/baseImg/slot_ink.png" width={124} height={124}>
              <image skin="ui/baseImg/btn_add.png" x={32} y={32} />
            </image>
            <Thing var="imgOpRwd" size={124} />
          </scaleButton>
        </WideBox>
      </>
    }
  />
);
