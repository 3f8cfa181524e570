/** All daily dungeons, each at a stop of the mine's rails. */

import { Backdrop, BrushText, Dot, MoreBelow, Page, PaleText, Thing } from '#pieces';

/**
 * The list is 20 wider than this, which leaves room on the right for a dot that sticks out of its
 * card.
 */
const WIDTH = 646;
const HEIGHT = 166;
/**
 * The place in this array is a picture's index. Put a new name at the end, or the pictures behind
 * it move up by one.
 */
const CARDS = ['daily', 'gems', 'expedition', 'endless', 'peaches'].map(
  (name) => `ui/dungeons/${name}.png`,
);

/**
 * The lamp's x of -63 puts it outside the card, at 19 on the page since the list starts at 82, and
 * so onto the rails at 18. Rewards and the lines in imgMask take the same area, so they are not
 * for showing at once. The rewards take no touches, which leaves a touch there to the card.
 */
const Card = () => (
  <box runtime="render.runtime.training.TrainingCell" width={WIDTH} height={HEIGHT}>
    <image name="imgBg" pictures={CARDS} width={WIDTH} height={HEIGHT} />
    <image skin="ui/dungeons/lamp.png" x={-63} y={44} />
    <hBox name="title" x={26} y={14} height={56} space={16} align="middle">
      <BrushText name="labDesc1" fontSize={44} />
      <PaleText name="labDesc" fontSize={24} bold />
    </hBox>
    <list
      name="listRwd"
      x={22}
      y={74}
      width={370}
      height={78}
      repeatY={1}
      spaceX={10}
      mouseEnabled={false}
    >
      <Thing size={78} />
    </list>
    <vBox name="imgMask" x={28} y={78} width={360} space={2}>
      <PaleText name="lev" fontSize={24} />
      <PaleText name="day" fontSize={24} />
      <PaleText name="star" fontSize={24} />
    </vBox>
    <Dot name="imgTip" x={WIDTH - 30} y={2} />
  </box>
);

/**
 * The gate's box is 397 high from 98 on and so ends at 495; the edge, drawn from 492 to 510, hides
 * the seam, and the cards begin at 516. The rails and the model come before the list, so cards
 * pass over them.
 */
export default (
  <Page
    scene={
      <box left={0} right={0} top={98} bottom={0}>
        <image
          var="imgAdptBg"
          skin="ui/dungeons/depth.png"
          left={-60}
          right={-60}
          top={0}
          bottom={0}
        />
        <image var="imgCave" skin="ui/dungeons/cave.png" centerX={0} bottom={116} />
        <box left={0} right={0} height={397}>
          <Backdrop skin="ui/dungeons/gate.jpg" focus={1} />
        </box>
        <image skin="ui/baseImg/edge.png" y={394} left={0} right={0} height={18} />
      </box>
    }
  >
    <box x={86} y={184} width={424} height={96}>
      <image skin="ui/dungeons/sign.png" />
      <BrushText
        text="日常副本"
        width={424}
        height={90}
        align="center"
        valign="middle"
        fontSize={60}
      />
    </box>
    <image skin="ui/dungeons/rails.png" x={18} y={506} />
    <box var="Model" x={566} y={476} />
    <list
      var="listSys"
      x={82}
      top={516}
      bottom={128}
      width={WIDTH + 20}
      repeatX={1}
      spaceY={13}
      vScrollBarSkin=""
    >
      <Card />
    </list>
    <MoreBelow bottom={122} />
  </Page>
);
