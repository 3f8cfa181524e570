/**
 * What would make a hero stronger: in each way what he has, what he could have, and the way there.
 */

import {
  Chosen,
  FateCell,
  JadeButton,
  LessonPage,
  PaleText,
  ROW_WIDTH,
  Row,
  Stars,
  Text,
  Well,
} from '#pieces';
import type { Child } from '#scene/jsx-runtime';

/**
 * Lays out a row of heroes to choose from and, beneath it, a scrolling column of five ways, each
 * with his present state on the left and the better one on the right. Way draws the frame, title,
 * hint and button; its children fill the halves, either two Star or one Things, which lays out
 * both halves itself. The halves begin at x 24 and at NEXT, with the arrow from 322 to 362 between
 * them. Field names are handed down as strings.
 */
const NEXT = 376;
const CELL = 66;
const TITLE_SIZE = 27;
/** Room for title and hint beside the button. */
const WORDS = 524;
const [NOW_COLOR, NEXT_COLOR] = ['#4e2a26', '#1c6b40'];

interface WayProps {
  var: string;
  title: string;
  hint: string;
  button: string;
  children: Child;
}

/**
 * The hint gets what the title leaves of WORDS, counting each character as wide as the font is
 * high: seven characters take 7 × 27 = 189 and leave 335. This holds for Chinese titles; narrow
 * letters would take less than is reckoned. The children come last, so they lie over the row, and
 * their y counts from its top.
 */
const Way = ({ var: name, title, hint, button, children }: WayProps) => (
  <box var={name} width={ROW_WIDTH} height={190}>
    <Row width={ROW_WIDTH} height={190} />
    <hBox x={24} y={14} height={44} space={12} align="middle">
      <Text text={title} fontSize={TITLE_SIZE} bold color={NOW_COLOR} />
      <Text
        var={`${name}Hint`}
        text={hint}
        width={WORDS - title.length * TITLE_SIZE}
        wordWrap
        fontSize={22}
        color="#7a5140"
      />
    </hBox>
    <JadeButton var={button} label="前往" x={ROW_WIDTH - 140} y={5} width={126} height={72} />
    <image skin="ui/baseImg/arrow.png" x={322} y={82} width={40} height={40} />
    {children}
  </box>
);

/**
 * The field var holds only the number, while box names the whole line with its label. Star passes
 * box, Things leaves it out.
 */
const Power = ({
  var: name,
  box,
  x,
  y = 150,
  color,
}: Record<'var' | 'color', string> & { box?: string; x: number; y?: number }) => (
  <hBox var={box} x={x} y={y} height={30} align="middle">
    <Text text="战力：" fontSize={22} color="#7a5140" />
    <Text var={name} fontSize={28} bold color={color} />
  </hBox>
);

interface ThingsProps {
  /** Fields of the view for what he has and could have, and for the power of both. */
  lists: [now: string, next: string];
  powers: [now: string, next: string];
  /** A cell of 66 pixels. */
  children: Child;
}

/**
 * The index picks everything that differs: 0 gives x 24, the first list and power and the dark
 * colour, 1 gives x 376, the second ones and the green. Both lists get the same children as their
 * cell. Four cells take 4 × 66 + 3 × 5 = 279 of the 288 pixels, so a fifth would not fit whole.
 */
const Things = ({ lists, powers, children }: ThingsProps) => (
  <>
    {[24, NEXT].map((x, at) => (
      <>
        <list
          var={lists[at]}
          x={x}
          y={80}
          width={288}
          height={CELL}
          repeatY={1}
          spaceX={5}
          selectEnable={false}
        >
          {children}
        </list>
        <Power var={powers[at]!} x={x} y={149} color={at ? NEXT_COLOR : NOW_COLOR} />
      </>
    ))}
  </>
);

const Piece = () => (
  <box runtime="render.runtime.runtime.RTIconGridWithName1" width={CELL} height={CELL}>
    <Well width={CELL} height={CELL} />
    <box name="ctn" width={CELL} height={CELL} />
  </box>
);

const Skill = () => (
  <box width={CELL} height={CELL}>
    <Well width={CELL} height={CELL} />
    <image name="icon" width={CELL} height={CELL} />
    <PaleText name="level" right={4} bottom={0} fontSize={22} bold />
  </box>
);

/**
 * The stars have their full size at 124 and shrink with the face, to about 0.87 at 108 and 0.68 at
 * 84. The children stand before them, so the stars are drawn on top. The remaining props go to the
 * outer box.
 */
const Face = ({
  size,
  children,
  ...props
}: {
  size: number;
  children?: Child;
  name?: string;
  var?: string;
  x?: number;
  y?: number;
}) => (
  <box runtime="render.runtime.runtime.CardGrid" width={size} height={size} {...props}>
    <image name="ctn" skin="ui/heroList/tujianlvse.png" width={size} height={size} />
    <image name="icon" x={6} y={6} width={size - 12} height={size - 12} />
    {children}
    <Stars name="star" centerX={0} y={size - 18} scaleX={size / 124} scaleY={size / 124} />
  </box>
);

/**
 * The parameter counts from 0 but the fields from 1, so 0 makes card1 and labStar1 in the left
 * half. The power line and the skills begin at nearly the same place and would overlap if both
 * showed; boxStarCP lets the line be hidden as a whole.
 */
const Star = ({ at }: { at: 0 | 1 }) => {
  const x = at ? NEXT : 24;
  const color = at ? NEXT_COLOR : NOW_COLOR;
  return (
    <>
      <Face var={`card${at + 1}`} size={84} x={x} y={76} />
      <Text var={`labStar${at + 1}`} x={x + 100} y={80} fontSize={24} bold color={color} />
      <Power
        var={`labStarCP${at + 1}`}
        box={`boxStarCP${at + 1}`}
        x={x + 100}
        y={118}
        color={color}
      />
      <Text var={`labStarSkills${at + 1}`} x={x + 100} y={114} leading={6} color={color} />
    </>
  );
};

/**
 * Five faces take 5 × 108 + 4 × 21 = 624 of the list's 628 pixels. Chosen reaches 8 pixels beyond
 * a face on each side, which the gap of 21 has room for. boxWell starts hidden and, coming after
 * the panel, lies over it once shown.
 */
export default (
  <LessonPage>
    <list
      var="listCard"
      x={62}
      y={20}
      width={628}
      height={118}
      repeatY={1}
      spaceX={21}
      selectEnable
    >
      <Face size={108}>
        <PaleText name="level" right={6} y={62} />
        <Chosen x={-8} y={-8} width={124} height={124} />
      </Face>
    </list>
    <image
      var="imgPrevious"
      skin="ui/baseImg/chevron.png"
      x={27}
      y={76}
      anchorX={0.5}
      anchorY={0.5}
      scaleX={-1}
    />
    <image var="imgNext" skin="ui/baseImg/chevron.png" x={723} y={76} anchorX={0.5} anchorY={0.5} />

    <panel var="pCon" x={24} top={156} bottom={8} width={ROW_WIDTH} vScrollBarSkin="">
      <vBox var="bonC" width={ROW_WIDTH} space={10}>
        <Way
          var="boxUp"
          title="伙伴升星、升级"
          hint="伙伴升星和升级可大幅提升战力！"
          button="btnGoStar"
        >
          <Star at={0} />
          <Star at={1} />
        </Way>
        <Way
          var="boxEquip"
          title="装备提升"
          hint="更换高品质的装备提升战力最快捷！"
          button="btnGoEquip"
        >
          <Things lists={['listEquip1', 'listEquip2']} powers={['labEquipCP1', 'labEquipCp2']}>
            <Piece />
          </Things>
        </Way>
        <Way
          var="boxSkill"
          title="绝学提升"
          hint="升级绝学技能可大幅提升伙伴实战能力！"
          button="btnWxGo"
        >
          <Things lists={['listWx1', 'listWx2']} powers={['labWxCp1', 'labWxCp2']}>
            <Skill />
          </Things>
        </Way>
        <Way var="boxLb" title="专属提升" hint="升级专属将使伙伴发生质变！" button="btnLbGo">
          <Things lists={['listLb1', 'listLb2']} powers={['labLbCp1', 'labLbCp2']}>
            <Piece />
          </Things>
        </Way>
        <Way var="boxMg" title="命格提升" hint="更换高品质的命格提升战力最快捷！" button="btnMgGo">
          <Things lists={['listMg1', 'listMg2']} powers={['listMgCp1', 'listMgCp2']}>
            <FateCell size={CELL} runtime="render.helper.FateBagGrid3" />
          </Things>
        </Way>
      </vBox>
    </panel>
    <box var="boxWell" width={600} height={300} centerX={0} y={330} visible={false}>
      <image skin="ui/portraits/1903.png" width={230} height={230} centerX={0} />
      <Text
        text="没什么可教的了，该他教我！"
        y={244}
        width={600}
        align="center"
        fontSize={26}
        color="#7a5140"
      />
    </box>
  </LessonPage>
);
