/** Heroes and their skills. Lists of them get their data as it is: `list.array = heroes`. */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { tagFor } from '#scene/tagFor';
import { Dot } from './entries';
import { Chosen } from './items';
import { BrushText, GoldText, PaleText, Text } from './texts';

type BoxProps = Elements['box'];

/**
 * A row of stars: `view.starHero.Star = 7`. It is as wide as its stars, so `centerX` keeps it in
 * the middle.
 */
export const Stars = tagFor('render.card.rt.CardStarList', 'box');
/** The same for panels that show a single hero. */
export const BigStars = tagFor('render.card.rt.HeroStarList', 'box');

interface HeroCellProps extends BoxProps {
  size?: number;
  chosen?: Child;
}

/**
 * A square cell. All that is known of the hero stands at its edges, so that his face stays free.
 * `runtime` names another of the hero cells; children are further marks on it, and `chosen` one
 * that shows only while he is chosen. `size` 124, or 108 for five in a row.
 */
export const HeroCell = ({ size = 124, chosen, children, ...props }: HeroCellProps) => (
  <box runtime="render.runtime.runtime.CardGrid" width={size} height={size} {...props}>
    <image name="ctn" skin="ui/heroList/tujianlvse.png" width={size} height={size} />
    <image name="icon" x={8} y={8} width={size - 16} height={size - 16} />
    <Aptitude />
    <image name="camp" x={3} y={size - 46} width={28} height={28} />
    <PaleText name="level" right={5} y={size - 47} />
    <StarGround x={8} y={size - 21} width={size - 16} height={17} />
    <Stars name="star" centerX={0} y={size - 19} />
    <Chosen width={size} height={size}>
      {chosen}
    </Chosen>
    <Marks width={size} />
    {children}
  </box>
);

/** A `HeroCell` with the hero's name below it. */
export const NamedHero = ({ children, ...props }: HeroCellProps) => (
  <HeroCell height={154} {...props}>
    <Text name="labName" y={126} width={124} align="center" fontSize={22} />
    {children}
  </HeroCell>
);

/** The red stars of those who have risen need a dark ground; "starBg" shows by itself. */
export const StarGround = (props: Elements['image']) => (
  <image name="starBg" skin="ui/baseImg/shade.png" height={25} visible={false} {...props} />
);

/** One of those among whom the player chooses somebody who goes: who can't has a padlock. */
export const Leaving = () => (
  <NamedHero chosen={<image skin="ui/heroList/gou.png" x={30} y={30} />}>
    <image name="lock" skin="ui/baseImg/img_suo.png" x={84} y={34} width={34} height={34} />
  </NamedHero>
);

interface HeadProps extends BoxProps {
  size?: number;
  /** How far his level stands above the lower edge. */
  above?: number;
}

/** Only his face, stars and level, for line-ups and other places where many stand together. */
export const HeroHead = ({ size = 92, above = 2, children, ...props }: HeadProps) => (
  <box runtime="render.runtime.runtime.CardGrid" width={size} height={size} {...props}>
    <image name="ctn" skin="ui/heroList/tujianlvse.png" width={size} height={size} />
    <image name="icon" x={6} y={6} width={size - 12} height={size - 12} />
    <PaleText name="level" right={6} bottom={above} />
    {children}
  </box>
);

/** The same, with what he has left of his life below; who has fallen is grey. */
export const WoundedHead = ({ size = 92, ...props }: BoxProps & { size?: number }) => (
  <HeroHead runtime="render.runtime.runtime.CardGridFormat" size={size} above={9} {...props}>
    <progressBar
      name="progHP"
      skin="ui/baseImg/bar_jade.png"
      x={6}
      y={size - 10}
      width={size - 12}
      height={14}
    />
  </HeroHead>
);

/**
 * A large card with the hero's name. What is known of him stands at the edges: his face stays free.
 */
export const HeroCard = ({ children, ...props }: BoxProps) => (
  <box runtime="render.runtime.runtime.CardGrid" width={162} height={214} {...props}>
    <image name="ctn" skin="ui/heroList/tujianlvse.png" width={162} height={214} />
    <image name="icon" x={8} y={14} width={146} height={146} />
    <Aptitude />
    <PaleText name="level" right={12} y={122} />
    <image skin="ui/heroList/foot.png" x={7} y={152} width={148} height={55} />
    <image name="camp" x={9} y={154} width={28} height={28} />
    <PaleText name="labName" y={152} width={162} align="center" />
    <Stars name="star" centerX={0} y={182} />
    <Chosen width={162} height={214} />
    <Marks width={162} />
    {children}
  </box>
);

/** The letters of the hero's aptitude. */
const Aptitude = () => (
  <>
    <image name="ziZhiDi" skin="ui/baseImg/di_pinzhi.png" x={7} y={7} />
    <image name="ziZhi" x={7} y={7} width={46} height={27} />
  </>
);

/** What is to be known of a hero besides; the data shows those that apply, at its edges. */
const Marks = ({ width }: { width: number }) => (
  <>
    <image
      name="heXin"
      skin="ui/baseImg/heXin.png"
      x={54}
      y={6}
      width={28}
      height={28}
      visible={false}
    />
    <image
      name="team"
      skin="ui/heroList/shangzhen.png"
      x={3}
      y={35}
      scaleX={0.8}
      scaleY={0.8}
      visible={false}
    />
    <image
      name="fengshen"
      skin="ui/heroList/fengshen.png"
      x={width - 38}
      y={34}
      width={32}
      height={32}
      visible={false}
    />
    <image
      name="link"
      skin="ui/heroList/lianjie.png"
      x={width - 38}
      y={34}
      width={32}
      height={32}
      visible={false}
    />
    <Dot name="tip" x={width - 24} y={-2} />
  </>
);

interface SkillProps extends BoxProps {
  /** With the name below. */
  isNamed?: boolean;
  children?: Child;
}

export const SkillCell = ({ isNamed, children, ...props }: SkillProps) => (
  <box
    runtime="render.runtime.runtime.RTGridSkill"
    width={100}
    height={isNamed ? 132 : 100}
    {...props}
  >
    <image name="icon" width={100} height={100} />
    <PaleText name="level" right={10} y={76} fontSize={22} />
    <image name="lock" skin="ui/baseImg/img_suo.png" x={28} y={24} />
    {isNamed && <Text name="name" x={-10} y={104} width={120} align="center" fontSize={22} />}
    {children}
  </box>
);

/** A skill of the beasts, 76 large; one that a later grade brings says which. */
export const BeastSkill = (props: BoxProps) => (
  <box runtime="render.runtime.runtime.BeastSkillCell" width={76} height={76} {...props}>
    <image name="icon" width={76} height={76} />
    <image name="lock" skin="ui/baseImg/img_suo.png" x={44} y={-10} width={36} height={36} />
    <PaleText name="labFrom" y={44} width={76} align="center" fontSize={24} bold />
  </box>
);

const Gift = tagFor('render.runtime.someboxes.RTZiZhi', 'box');

/**
 * The letters of a hero's aptitude; data: his row. With `showHeXin` rare heroes have their mark
 * beside it.
 */
export const AptitudeBadge = (props: Parameters<typeof Gift>[0]) => (
  <Gift width={92} height={40} {...props}>
    <image name="ziZhi" width={58} height={34} />
    <image name="heXin" skin="ui/baseImg/heXin.png" x={60} y={2} width={30} height={30} />
  </Gift>
);

const ToNext = ({ isBack, ...props }: Elements['scaleButton'] & { isBack?: boolean }) => (
  <scaleButton width={72} height={96} {...props}>
    <image skin="ui/baseImg/arrow.png" x={isBack ? 50 : 22} y={24} scaleX={isBack ? -1 : 1} />
  </scaleButton>
);

/**
 * Whom a page of the hero panel is about, and the ways to his neighbours: `arrows` is where they
 * lie. `drawTitle` in `render/card/hero/title.ts` fills it.
 */
export const HeroTitle = () => (
  <box width={750} mouseThrough>
    <box x={26} y={30} width={96} height={56} mouseThrough>
      <box var="boxGlow" x={31} y={25} />
      <AptitudeBadge var="zizhi" x={2} y={8} showHeXin />
    </box>
    <hBox centerX={0} y={16} height={52} space={14} align="middle">
      <GoldText var="labName" fontSize={36} />
      <image var="imgIcon" width={40} height={40} />
    </hBox>
    <BigStars var="listStar" centerX={0} y={70} />
  </box>
);

/** On both sides of the hero, to the one before and the next. */
export const HeroArrows = ({ at: [left, right, y] }: { at: [number, number, number] }) => (
  <box mouseThrough>
    <ToNext var="btnPrev" isBack x={left} y={y} />
    <ToNext var="btnNext" x={right} y={y} />
  </box>
);

/**
 * The emblem of a team: a petal for each hero, in his camp's colour. `loadFmt` of it takes the
 * camps.
 */
export const CampFlower = ({ size = 88, ...props }: BoxProps & { size?: number }) => {
  const petal = {
    width: size * 0.37,
    height: size * 0.48,
    x: size / 2,
    y: size * 0.53,
    anchorX: 0.5,
    anchorY: 1,
  };
  const turns = [0, 72, 144, 216, 288];
  return (
    <box runtime="render.runtime.runtime.FmtIcon" width={size} height={size} {...props}>
      {turns.map((rotation) => (
        <image skin="ui/baseImg/petal.png" {...petal} rotation={rotation} />
      ))}
      {turns.map((rotation, at) => (
        <image name={`img${at}`} {...petal} rotation={rotation} visible={false} />
      ))}
    </box>
  );
};

/** Of the dress that is shown, high on its page. */
export const DressName = () => (
  <BrushText
    var="labName"
    x={28}
    y={14}
    fontSize={80}
    color="#ffe59e"
    stroke={12}
    strokeColor="#2a1a4c"
  />
);
