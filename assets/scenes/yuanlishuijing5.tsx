/** Who shall be put in tune with the crystal. */

import { GoldButton, HeroPicker, JadeButton, NamedHero, Nothing, Text } from '#pieces';

/**
 * Fills the common hero picker with a named hero as its cell, a line of advice and two buttons in
 * a foot of 198. The words for an empty choice start hidden and must be shown from outside.
 */
export default (
  <HeroPicker
    title="选择伙伴"
    foot={198}
    cell={<NamedHero />}
    nobody={
      <Nothing
        kind="heroes"
        var="labNoCardTip"
        text="没有四星以上的伙伴要调音"
        y={150}
        visible={false}
      />
    }
  >
    <Text text="他会和主角一样等级" y={30} width={690} align="center" fontSize={24} />
    <JadeButton var="btnCancel" label="取消" x={50} bottom={34} width={250} height={76} />
    <GoldButton var="btnConfirm" label="共鸣" x={340} bottom={30} width={290} height={82} />
  </HeroPicker>
);
