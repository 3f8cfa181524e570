/** The crystal: on one page heroes are put in tune with it, on the other its light is raised. */

import {
  CostLine,
  Dot,
  Foot,
  HangingTabs,
  Heading,
  HeroCell,
  HeroHead,
  JadeButton,
  Medal,
  Medals,
  Page,
  PaleText,
  Row,
  Scene,
  Stars,
  Text,
} from '#pieces';

/**
 * Lays two pages over each other in one place beneath a pair of tabs: Resonance, which is visible
 * at first, and Light, which starts hidden. Both reach up into the scene, where heroes stand or
 * heads hang around the crystal, and carry their lists and buttons below EDGE. Places around the
 * crystal come from two tables, and the number of a place also becomes part of its var. The boxes
 * let touches through where they are empty, so that what lies beneath them can still be reached.
 */
const EDGE = 716;

/** Where the six stand around it. */
const STANDS = [
  [232, 640],
  [518, 640],
  [78, 616],
  [672, 616],
  [150, 384],
  [600, 384],
] as const;

/**
 * Counts places from 1, as the vars do, while the table counts from 0. It starts hidden and is
 * shown from outside when somebody stands there.
 */
const Singer = ({ at }: { at: number }) => {
  // A number outside 1 to 6 would fail here, since the mark only quiets the type check. The point
  // is where the figure stands: place 1 puts the box at 167, 450, and boxTopLev at 65, 190 within
  // it comes back to 232, 640.
  const [x, y] = STANDS[at - 1]!;
  return (
    <box var={`Lbox${at}`} x={x - 65} y={y - 190} width={130} height={250} visible={false}>
      <box var={`boxTopLev${at}`} x={65} y={190} />
      <Stars var={`listStar2${at}`} centerX={0} y={190} />
      <image skin="ui/baseImg/pill.png" x={0} y={216} width={130} height={34} />
      <image var={`imgTopLev${at}`} x={4} y={219} width={28} height={28} />
      <image var={`imgTopJob${at}`} x={34} y={219} width={28} height={28} />
      <PaleText var={`labTopLev${at}`} x={64} y={216} width={62} height={34} valign="middle" />
    </box>
  );
};

/**
 * All states of a place lie on the same square: a hero, a lock, a plus, or a clock with its time.
 * Which of them show is decided from outside. The dot comes last so that nothing covers it.
 */
const Place = () => (
  <box runtime="render.runtime.shuijing.RTSJSlot" width={124} height={124}>
    <image name="btndi" skin="ui/baseImg/row_pale.png" width={124} height={124} />
    <HeroCell name="boxCard" />
    <image name="imgLock" skin="ui/baseImg/img_suo.png" x={43} y={40} />
    <image name="imgAddCard" skin="ui/baseImg/btn_add.png" x={36} y={36} width={52} height={52} />
    <image
      name="imgCD"
      skin="ui/signs/time.png"
      tint="#7a68a8"
      x={36}
      y={22}
      width={52}
      height={52}
    />
    <Text name="labCD" y={82} width={124} align="center" fontSize={22} bold />
    <Dot name="imgTipUnlock" x={94} y={2} />
  </box>
);

/**
 * The order 5, 6, 3, 4, 1, 2 draws from back to front: those at y 384 come first and those at 640
 * last, so that the nearer ones cover the farther. Below, five places fill a row of the list: 5 *
 * 124 + 4 * 19 = 696.
 */
const Resonance = () => (
  <box var="boxCrystalLev" left={0} right={0} top={0} bottom={116} mouseThrough>
    {[5, 6, 3, 4, 1, 2].map((at) => (
      <Singer at={at} />
    ))}
    <box x={313} y={606} width={124} height={76}>
      <image skin="ui/baseImg/dark.png" width={124} height={76} />
      <PaleText var="labLev" y={6} width={124} align="center" fontSize={34} bold color="#ffe59e" />
      <PaleText text="共鸣等级" y={44} width={124} align="center" />
    </box>
    <Heading text="共鸣位" noteVar="labSlotNum" x={24} y={742} width={350} />
    <CostLine var="boxSlotCost" x={540} y={740} anchorX={1} />
    <JadeButton var="btnAddSlot" label="开启" x={566} y={724} width={160} height={72}>
      <Dot var="imgTipAddSlot" x={140} y={-6} />
    </JadeButton>
    <list
      var="listSlot"
      x={27}
      top={814}
      bottom={14}
      width={696}
      repeatX={5}
      spaceX={19}
      spaceY={16}
    >
      <Place />
    </list>
  </box>
);

/** Where the heads of those with the most stars hang. */
const HEADS = [
  [86, 306],
  [70, 444],
  [86, 582],
  [664, 306],
  [680, 444],
  [664, 582],
] as const;

/**
 * Like the stands, these count from 1 and start hidden until they are shown from outside.
 */
const Head = ({ at }: { at: number }) => {
  // Here the point is the middle of the head, half of 108 being 54: place 1 puts the box at 32,
  // 252. The box is 16 taller than the head, for the stars at its foot.
  const [x, y] = HEADS[at - 1]!;
  return (
    <box var={`Rbox${at}`} x={x - 54} y={y - 54} width={108} height={124} visible={false}>
      <HeroHead name="head" size={108} />
      <Stars name="stars" centerX={0} y={100} />
    </box>
  );
};

/**
 * The var is renamed because it is a reserved word and can't name a variable. The text takes what
 * the width leaves: 330 - 104 = 226 in a half, 702 - 104 = 598 in the full one. Three cells of 56
 * fit the height of 176.
 */
const Attrs = ({ var: name, width, x }: { var: string; width: number; x: number }) => (
  <list var={name} x={x} y={830} width={width} height={176} repeatX={1}>
    <box runtime="render.runtime.shuijing.RTSJAbiCell" width={width} height={56}>
      <Row width={width} height={50} />
      <Text name="labName" x={18} height={48} valign="middle" fontSize={24} />
      <html name="labAttr" x={90} y={10} width={width - 104} wordWrap={false} fontSize={22} />
    </box>
  </list>
);

/**
 * Two halves, 24 to 354 and 396 to 726, set the present level beside the next, with the arrow in
 * the gap. The full list and labMaxBuffLev lie over the same place for the case without a next
 * level, so the halves and the full width must not be shown together. The same holds for
 * levMaxTip, which lies where the cost and button are.
 */
const Light = () => (
  <box var="boxBufflev" left={0} right={0} top={0} bottom={0} visible={false} mouseThrough>
    {[1, 2, 3, 4, 5, 6].map((at) => (
      <Head at={at} />
    ))}
    <box centerX={0} y={EDGE - 34} width={330} height={64}>
      <image skin="ui/baseImg/ribbon_paper.png" width={330} height={64} />
      <Text
        var="labBuffLev"
        width={330}
        height={56}
        align="center"
        valign="middle"
        fontSize={34}
        bold
        color="#8a1f2c"
      />
    </box>
    <Text var="labBuffStarRate" y={756} width={750} align="center" fontSize={24} bold />
    <Text var="labCurBuffLev" x={24} y={796} width={330} align="center" fontSize={24} bold />
    <image var="imgBuffLevArrow" skin="ui/baseImg/arrow.png" x={362} y={890} width={26} />
    <Text
      var="labNextBuffLev"
      x={396}
      y={796}
      width={330}
      align="center"
      fontSize={24}
      bold
      color="#1c6b40"
    />
    <Text var="labMaxBuffLev" y={796} width={750} align="center" fontSize={24} bold />
    <Attrs var="listCurBuffAttr" x={24} width={330} />
    <Attrs var="listNextBuffAttr" x={396} width={330} />
    <Attrs var="listBuffAttr" x={24} width={702} />
    <box var="boxUpgradeReq" left={0} right={0} bottom={0} height={304} mouseThrough>
      <Foot
        gold={{ var: 'btnUpgradeBuff', label: '提升', dot: 'imgTipUpgradeBuff' }}
        costs={['boxItemCost', 'boxGoldCost']}
      />
    </box>
    <Text
      var="levMaxTip"
      text="晶光已满级"
      y={1080}
      width={750}
      align="center"
      fontSize={28}
      bold
      color="#7a5140"
    />
  </box>
);

/**
 * The dots of the tabs have vars of their own, so each page can call for attention while the other
 * is open.
 */
export default (
  <Page
    strip={false}
    bar={false}
    scene={
      <Scene skin="ui/bgs/crystalHall.jpg" edge={EDGE}>
        <HangingTabs
          var="tabLevCrystalSys"
          tabs={[
            { text: '共鸣', dot: 'imgTipLev' },
            { text: '加成', dot: 'imgTipBuff' },
          ]}
        />
        <Medals side="left">
          <Medal var="btnLevIntro" sign="rules" text="规则" />
        </Medals>
      </Scene>
    }
  >
    <Resonance />
    <Light />
  </Page>
);
