/** On whom the player has bet, and what came of it. */

import { GoldText, JadeButton, MoreBelow, Nothing, PlayerHead, Row, Text, Window } from '#pieces';

/**
 * Lists the bets in rows, each with two players, the sign of a fight between them and the outcome
 * on the right. Head puts its index into the names, so the two sides of a row are head0 and head1,
 * each with its own seal and name. The name is 178 wide and starts 50 left of the head, so both
 * share the middle x + 39.
 */
const Head = ({ at, x }: { at: number; x: number }) => (
  <>
    <PlayerHead name={`head${at}`} x={x} y={62} size={78} />
    <image
      name={`seal${at}`}
      skin="ui/baseImg/img_sheng.png"
      x={x - 26}
      y={42}
      width={52}
      height={52}
    />
    <Text name={`name${at}`} x={x - 50} y={150} width={178} align="center" fontSize={23} bold />
  </>
);

/**
 * Four rows fill the list exactly: 940 - 84 - 36 = 820, which is 4 × 196 + 3 × 12.
 */
export default (
  <view width={690} height={940} centerX={0} centerY={0}>
    <Window width={690} title="竞猜记录" cross />
    <list
      var="listRecord"
      x={24}
      top={84}
      width={642}
      bottom={36}
      repeatX={1}
      spaceY={12}
      vScrollBarSkin=""
    >
      <box runtime="render.runtime.kfgj.KfgjRecCell" width={642} height={196}>
        <Row width={642} height={196} />
        <GoldText name="round" x={20} y={10} fontSize={25} color="#8a1f2c" stroke={0} />
        <Head at={0} x={74} />
        <image skin="ui/signs/fight.png" tint="#c9a877" x={212} y={84} width={40} height={40} />
        <Head at={1} x={304} />
        <Text name="word" x={444} y={40} width={180} align="center" fontSize={25} bold />
        <Text name="points" x={444} y={72} width={180} align="center" fontSize={34} bold />
        <JadeButton
          name="btnLook"
          label="观看"
          x={454}
          y={122}
          width={160}
          height={62}
          labelSize={26}
        />
      </box>
    </list>
    <Nothing of="listRecord" text="还没猜过，挑一场试试" kind="glory" y={260} />
    <MoreBelow bottom={10} />
  </view>
);
