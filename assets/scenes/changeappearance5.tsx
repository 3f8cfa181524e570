/** The bubbles in which the player speaks. Above, a line as others will read it. */

import { LookRow, PlayerHead, Text, WardrobePage } from '#pieces';

/**
 * Shows a column of bubbles to choose from, and above it a head with a larger bubble beside it.
 * The head ends at 62 + 96 = 158 and the bubble at 72 + 76 = 148, both short of the edge at 180.
 * Row and preview stretch their pictures by the same sizeGrid, so a skin looks alike in both;
 * change the two together. In a row, anibox and anibox1 are sizeless points near two opposite
 * corners of the bubble.
 */
export default (
  <WardrobePage
    list="listTitle"
    columns={1}
    spaceX={0}
    spaceY={12}
    edge={180}
    cell={
      <LookRow runtime="render.setting.BubbleCell">
        <image name="imgTitle" x={46} y={34} width={208} height={70} sizeGrid="42,34,18,34" />
        <Text
          name="words"
          text="你好"
          x={50}
          y={52}
          width={208}
          align="center"
          fontSize={26}
          bold
        />
        <box name="anibox" x={56} y={94} />
        <box name="anibox1" x={244} y={44} />
        <Text
          name="labTime"
          x={20}
          y={114}
          width={250}
          align="center"
          fontSize={23}
          color="#a04c1c"
        />
        <Text name="name" x={300} y={14} fontSize={28} bold />
        <Text name="desc" x={300} y={48} fontSize={22} />
      </LookRow>
    }
  >
    <PlayerHead var="head" size={96} x={60} y={62} mouseEnabled={false} />
    <image var="imgBubble" x={186} y={72} width={260} height={76} sizeGrid="42,34,18,34" />
    <Text
      var="labBubble"
      text="灯又亮了"
      x={196}
      y={92}
      width={256}
      align="center"
      fontSize={28}
      bold
    />
  </WardrobePage>
);
