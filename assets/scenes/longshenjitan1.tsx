/**
 * The wish altar: those who could come float on a pond by night, and a lotus carries the wish away.
 */

import {
  Coin,
  Dot,
  EdgeTabs,
  GoldButton,
  HeroHead,
  JadeButton,
  Lotus,
  Low,
  Medal,
  Medals,
  Page,
  PaleText,
  Purses,
  Scene,
  Text,
  TopBar,
} from '#pieces';
import type { Course, Elements } from '#scene/elements';

/** Where the picture ends and the sheet begins, and where the heroes stand. */
const EDGE = 884;
/**
 * Counts from the top of a box as high as EDGE, so the heroes stand 162 above the sheet. boxPond
 * is placed here and its children count from this point: y 0 is at the feet, and the light,
 * anchored at its lower end at y 60, begins nearer the sheet.
 */
const FEET = 722;

/** A wish: light shoots up out of the petals. */
const shoot: Record<string, Course> = {
  scaleY: { 0: 0.1, 7: 0.1, 13: [1, 'cubicOut'] },
  alpha: { 0: 0, 6: 0, 8: 1, 13: 1 },
};
/**
 * The bud fades in while it narrows from 1.4 to its own width, which it reaches at 7. The light is
 * hidden until 6 and begins to rise at 7, so it comes out of a bud that has just closed; change
 * these times in both courses together. The last alpha key repeats 1 so that this course also runs
 * to 13, as the light's does. A pair gives the value and the easing on the way to it.
 */
const close: Record<string, Course> = {
  scaleX: { 0: 1.4, 7: [1, 'cubicIn'] },
  alpha: { 0: 0, 6: 1, 13: 1 },
};

/** What a wish costs, on ink. */
const Cost = ({ label, ...props }: Elements['hBox'] & { label: string }) => (
  <hBox height={46} space={8} align="middle" {...props}>
    <image skin="ui/baseImg/cost.png" left={-14} right={-18} height={46} />
    <Coin name="icon" width={46} height={46} mouseEnabled={false} />
    <PaleText var={label} fontSize={28} bold />
  </hBox>
);

/** The sign of a camp on its tab: it tells who comes there. */
const Camp = ({ at, signs }: { at: number; signs: readonly string[] }) => (
  <scaleButton var={`iconCamp${at}`} x={30 + at * 237} y={EDGE - 57} width={60} height={60}>
    {signs.map((sign, place) => (
      <image
        skin={`ui/baseImg/${sign}.png`}
        x={signs.length > 1 ? place * 30 : 10}
        y={12}
        width={36}
        height={36}
      />
    ))}
  </scaleButton>
);

/**
 * The second lotus is listed first and so lies behind; it and the wish start hidden. boxSe covers
 * the ground of box1 and box10, 906 to 1136 against 938 to 1098, so showing it means hiding those
 * two. Its last line falls on the same 1112 as boxTip, so these two must not be seen together
 * either. Each cost is anchored in its middle and stays centred over its button as the number
 * grows: in box1 both have their middle at 99. The boxes let touches through where they are empty.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene skin="ui/bgs/wishPond.jpg" edge={EDGE} top={0} grows>
        <box bottom={0} width={750} height={EDGE} mouseThrough>
          <box var="boxPond" x={375} y={FEET}>
            <Lotus var="boxLotus1" model="boxModel1" grows visible={false} />
            <Lotus var="boxLotus0" model="boxModel0" grows />
            <box var="boxWish" visible={false}>
              <image skin="ui/wish/bud.png" x={0} y={30} anchorX={0.5} anchorY={1} ani2={close} />
              <image skin="ui/wish/light.png" x={0} y={60} anchorX={0.5} anchorY={1} ani2={shoot} />
            </box>
          </box>
          <EdgeTabs
            var="tabType"
            tabs={[{ text: '朋克' }, { text: '传奇' }, { text: '　街头 阴' }]}
          />
          <Camp at={0} signs={['zhenying']} />
          <Camp at={1} signs={['zhenying1']} />
          <Camp at={2} signs={['zhenying2', 'zhenying3']} />
        </box>
        <Medals side="left">
          <Medal var="btnStar" sign="starWish" text="星愿" dot="imgTipStar" />
          <Medal var="btnChange" sign="swap" text="转换" />
          <Medal var="btnShop" sign="shop" text="兑换" dot="imgTipShop" />
        </Medals>
        <Medals side="right">
          <Medal var="btnChance" sign="chances" text="概率" />
          <Medal var="btnTip" sign="rules" text="规则" />
          <Medal var="boxSel" sign="more" text="选英雄" />
        </Medals>
      </Scene>
    }
  >
    <Low>
      {/* Alone it is wider, and stands in the middle. */}
      <box var="box1" x={67} y={938} width={302} height={160} mouseThrough>
        <Cost var="boxCost" label="labHave" x={99} y={0} anchorX={0.5} />
        <JadeButton var="btnDone" label="许愿一次" x={-41} y={70} width={280} height={78}>
          <Dot var="imgTipOne" right={-6} y={-6} />
        </JadeButton>
      </box>
      <box var="box10" x={326} y={938} width={400} height={160} mouseThrough>
        <Cost var="boxCostTen" label="labHave2" x={200} y={0} anchorX={0.5} />
        <GoldButton var="btnTen" label="许愿十次" labelSize={34} y={64} width={400} height={86} />
      </box>
      <box var="boxSe" y={906} width={750} height={230} visible={false} mouseThrough>
        <Cost var="boxCostSel" label="labCostSel" x={375} y={32} anchorX={0.5} />
        <HeroHead var="boxHead" x={40} y={80} size={100} />
        <GoldButton
          var="btnSelOne"
          label="许愿"
          labelSize={34}
          x={175}
          y={96}
          width={400}
          height={86}
        >
          <Dot var="imgTipsel" x={380} y={-6} />
        </GoldButton>
        <Medal var="btnSet" sign="swap" text="换一位" x={610} y={86} isOnPaper />
        <Text
          text="仙莲够了，他一定会来"
          y={206}
          width={750}
          height={36}
          align="center"
          valign="middle"
          color="#7a5140"
        />
      </box>
      <Text
        var="boxTip"
        y={1112}
        width={750}
        height={36}
        align="center"
        valign="middle"
        color="#7a5140"
      />
      <Purses y={1164} />
    </Low>
    <TopBar var="headbox" />
  </Page>
);
