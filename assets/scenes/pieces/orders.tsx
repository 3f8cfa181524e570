/** A row of the bounty board, 702 x 124. */

import type { Elements } from '#scene/elements';
import { GoldButton, JadeButton } from './buttons';
import { Coin } from './costs';
import { Dot } from './entries';
import { Row, Shine } from './frames';
import { HeroHead } from './heroes';
import { Thing } from './items';
import { ROW_WIDTH } from './rows';
import { PaleText, Text } from './texts';

/**
 * Shared by the outer box, the light and the ground, so that the three stay equally high. The
 * 84-pixel pictures sit at y 20 because (124 - 84) / 2 = 20; another height needs new offsets.
 */
const HIGH = 124;
/**
 * One rectangle for all three buttons and the price, which lie on top of each other. It is centred
 * in the height, (124 - 70) / 2 = 27, and ends at 686, 16 short of the row's edge.
 */
const BUTTON = { x: 526, y: 27, width: 160, height: 70 };

/**
 * Everything but `more` goes to the outer box after its own size, so a given width or height
 * changes that box but not the ground, the light or the places inside.
 */
type OrderRowProps = Elements['box'] & {
  /** With what only the right hero brings. */
  more?: boolean;
};

/**
 * Without `more`, `extra` and `hasMore` are not in the row at all, so whatever looks them up by
 * name must expect that.
 */
export const OrderRow = ({ more, ...props }: OrderRowProps) => {
  // Left edge of the things: each takes 94, its 84 and a gap of 10, counted back from the button.
  // One gives 526 - 14 - 94 = 418; with `more` it is 324, and `extra` then lies at 418.
  const free = BUTTON.x - 14 - (more ? 2 : 1) * 94;
  // From the text's left edge at 118 to 8 before the things: 292 wide, or 198 with `more`.
  const bar = free - 118 - 8;
  return (
    <box width={ROW_WIDTH} height={HIGH} {...props}>
      <Shine name="light" width={ROW_WIDTH} height={HIGH} />
      <Row name="ground" width={ROW_WIDTH} height={HIGH} />
      <image name="imgQuality" x={18} y={20} width={84} height={84} />
      <Text name="ordername" x={118} y={18} width={free - 118} fontSize={28} bold />
      <hBox name="needs" x={118} y={66} height={38} space={5} align="middle">
        <image skin="ui/signs/time.png" tint="#8a5a24" width={30} height={30} />
        <Text name="time" width={72} fontSize={24} />
        <Coin name="coin" width={34} height={34} />
        <Text name="energy" fontSize={24} />
      </hBox>
      <progressBar
        name="barTime"
        skin="ui/baseImg/bar.png"
        x={118}
        y={72}
        width={bar}
        height={24}
      />
      <PaleText
        name="labTime"
        x={118}
        y={70}
        width={bar}
        height={26}
        align="center"
        valign="middle"
        fontSize={23}
        bold
      />
      <list name="listItem" x={free} y={20} width={84} height={84} repeatY={1}>
        <Thing />
      </list>
      {more && <Thing name="extra" x={free + 94} y={20} />}
      {more && (
        <image
          name="hasMore"
          skin="ui/baseImg/had.png"
          x={free + 152}
          y={10}
          width={34}
          height={34}
        />
      )}
      <GoldButton name="btnGet" label="派遣" {...BUTTON} />
      <GoldButton name="btnFinish" label="领取" {...BUTTON} />
      <JadeButton name="btnOnWay" {...BUTTON} />
      <box {...BUTTON} name="price" mouseEnabled={false}>
        <Coin name="btncost" x={24} y={13} width={38} height={38} />
        <PaleText name="cost" x={68} height={64} valign="middle" fontSize={28} bold />
      </box>
      <image name="seal" skin="ui/baseImg/tx_ylq.png" x={ROW_WIDTH - 140} y={13} />
      <Dot name="dot" x={ROW_WIDTH - 16} y={0} />
    </box>
  );
};

/** A hero who could be sent, 108 large, with his name below; data: a `Fellow`. */
export const FellowHead = () => (
  <HeroHead runtime="render.runtime.waimai.RTWMSender" size={108}>
    <box name="select" mouseEnabled={false}>
      <image skin="ui/baseImg/chosen.png" x={-4} y={-4} width={116} height={116} />
      <image skin="ui/baseImg/had.png" x={76} y={2} width={34} height={34} />
    </box>
    <Text name="labName" y={110} width={108} align="center" fontSize={23} bold />
  </HeroHead>
);
