/** The hall of glory: the seats of a camp, and what all who sit in the hall give. */

import { Medal, Medals, Nothing, Page, PaleText, Ribbon, Row, Scene, Stars, Text } from '#pieces';

/**
 * Lower end of the scene and the base for what follows on the page: the line of text at 896, the
 * list at 940 and the notice for an empty hall at 992.
 */
const EDGE = 852;
/** Where the stones stand, two rows of three. */
const seats = [0, 1, 2, 3, 4, 5].map((at) => ({
  x: [160, 375, 590][at % 3]!,
  y: at < 3 ? 440 : 774,
}));

/**
 * Places the box so that the model, at 95 and 222 inside it, stands 8 above the stone's point. For
 * seat 4 that point is 375, 774, so the box starts at 280, 544 and ends at 814, still above EDGE.
 * The index has to be 0 to 5: the exclamation mark only quiets the type check, and a seventh seat
 * would throw. The plus and the lock come after the model and lie over it.
 */
const Seat = ({ at }: { at: number }) => (
  <scaleButton
    var={`box${at}`}
    runtime="render.runtime.hero.HonourModel"
    x={seats[at]!.x - 95}
    y={seats[at]!.y - 230}
    width={190}
    height={270}
  >
    <image name="imgdi" skin="ui/rongyaodiantang/img_di1.png" y={202} width={190} height={70} />
    <box name="model" x={95} y={222} />
    <PaleText name="labName" y={226} width={190} align="center" fontSize={24} />
    <image
      name="btnopen"
      skin="ui/rongyaodiantang/plus.png"
      x={51}
      y={100}
      width={88}
      height={88}
    />
    <image name="imgLock" skin="ui/baseImg/img_suo.png" x={73} y={118} />
    <PaleText name="labLock" y={168} width={190} align="center" fontSize={24} />
    <box name="stardi" y={252} width={190} height={30}>
      <Stars name="star" centerX={0} />
    </box>
    <image name="imgTip" skin="ui/baseImg/tip.png" x={128} y={92} visible={false} />
  </scaleButton>
);

/**
 * Seats are made from the table by index, which names them box0 to box5 from left to right, the
 * upper row first. Each camp's tab has its own dot, tip0 to tip3 in the order of the tabs. Two
 * cells of 345 and the gap of 12 fill the 702 of listAttrs exactly.
 */
export default (
  <Page
    strip={false}
    scene={
      <Scene var="imgcamp" skin="ui/bgs/gloryHall1.jpg" edge={EDGE} top={0}>
        <Medals side="left" top={0}>
          <Medal var="btnattr" sign="search" text="详情" />
        </Medals>
        <Medals side="right" top={0}>
          <Medal var="btntip" sign="rules" text="规则" />
        </Medals>
        {seats.map((_, at) => (
          <Seat at={at} />
        ))}
        <Ribbon text="封神殿" />
      </Scene>
    }
    pages={{
      var: 'tabBelong',
      items: [
        { text: '朋克', skin: 'ui/baseImg/zhenying.png', dot: 'tip0' },
        { text: '传奇', skin: 'ui/baseImg/zhenying1.png', dot: 'tip1' },
        { text: '街头', skin: 'ui/baseImg/zhenying2.png', dot: 'tip2' },
        { text: '阴', skin: 'ui/baseImg/zhenying3.png', dot: 'tip3' },
      ],
    }}
  >
    <Text
      text="殿中的名字，为全体伙伴加油"
      y={EDGE + 44}
      width={750}
      align="center"
      fontSize={24}
    />
    <list
      var="listAttrs"
      x={24}
      top={EDGE + 88}
      bottom={128}
      width={702}
      repeatX={2}
      spaceX={12}
      spaceY={12}
    >
      <box width={345} height={68}>
        <Row width={345} height={68} />
        <image name="icon" x={16} y={14} width={40} height={40} />
        <Text name="name" x={70} height={68} valign="middle" fontSize={26} />
        <Text
          name="value"
          right={20}
          height={68}
          valign="middle"
          fontSize={28}
          bold
          color="#1c6b40"
        />
      </box>
    </list>
    <Nothing kind="glory" var="labnull" text="点上面的空位，请一位伙伴入殿" y={EDGE + 140} />
  </Page>
);
