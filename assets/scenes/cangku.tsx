/** The vault, and the bag below it. */

import { Heading, MoreBelow, Nothing, Page, Scene, Tick, Tray } from '#pieces';

/**
 * Sets the vault above the bag, each with a heading, a count, a tray and an arrow. Cells gives
 * both trays the same cell and columns, 5 × 141 = 705 pixels, and passes their place on. The vault
 * has top and bottom and so grows with the screen; the bag has bottom and height and stays at 420.
 */
interface CellsProps {
  name: string;
  top?: number;
  bottom: number;
  height?: number;
}

/** Five columns, as in the bag. */
const Cells = ({ name, ...place }: CellsProps) => (
  <Tray
    var={name}
    placeWidth={120}
    selectEnable={false}
    x={23}
    width={705}
    repeatX={5}
    spaceY={10}
    {...place}
  >
    <box runtime="render.bag.runtime.VaultCell" width={141} height={124}>
      <box name="ctn" x={8} width={124} height={120} />
    </box>
  </Tray>
);

/**
 * The bag reaches up to 128 + 420 = 548 and the vault ends at 620, both from below, so the bag's
 * heading at 560 fits between. Nothing repeats the vault's top and bottom and must move with it.
 */
export default (
  <Page
    scene={
      <Scene var="imgAdptBg" skin="ui/bgs/vault.jpg" edge={250} title="仓库">
        <box x={470} y={170} width={256} height={64}>
          <image skin="ui/baseImg/pill.png" width={256} height={64} />
          <Tick
            var="btnFastAccess"
            label="点一下就存取"
            x={14}
            width={230}
            height={64}
            labelColors="#fff3d6"
          />
        </box>
      </Scene>
    }
  >
    <Heading text="仓库" noteVar="labCountVault" x={24} y={268} />
    <Cells name="listItemsVault" top={316} bottom={620} />
    <Nothing
      var="imgNull"
      of="listItemsVault"
      top={316}
      bottom={620}
      text="仓库还空着，点背包里的东西存进来"
    />
    <MoreBelow var="imgArrowVault" bottom={606} />
    <Heading text="背包" noteVar="labCountPack" x={24} bottom={560} />
    <Cells name="listItemsPack" bottom={128} height={420} />
    <MoreBelow var="imgArrowPack" bottom={120} />
  </Page>
);
