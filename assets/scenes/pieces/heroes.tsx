/** Heroes and their skills. Lists of them get their data as it is: `list.array = heroes`. */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { tagFor } from '#scene/tagFor';
import { PaleText, Text } from './texts';

type BoxProps = Elements['box'];

/** A row of stars: `view.starHero.Star = 7`. It is as wide as its stars, so `centerX` keeps it in the middle. */
export const Stars = tagFor('render.card.rt.CardStarList', 'box');
/** The same for panels that show a single hero. */
export const BigStars = tagFor('render.card.rt.HeroStarList', 'box');

const Selected = (size: { width: number; height: number }) => (
  <image name="selectBox" skin="ui/baseImg/chosen.png" visible={false} {...size} />
);

/** A square cell. `runtime` names another of the hero cells; children are further marks on it. */
export const HeroCell = ({ children, ...props }: BoxProps) => (
  <box runtime="render.runtime.runtime.CardGrid" width={124} height={124} {...props}>
    <image name="ctn" skin="ui/heroList/tujianlvse.png" width={124} height={124} />
    <image name="icon" x={8} y={8} width={108} height={108} />
    <Aptitude />
    <image name="camp" x={7} y={34} width={30} height={30} />
    <PaleText name="level" right={10} y={72} fontSize={18} />
    <Stars name="star" centerX={0} y={95} />
    <Selected width={124} height={124} />
    <Marks width={124} y={34} />
    {children}
  </box>
);

/** A large card with the hero's name. */
export const HeroCard = ({ children, ...props }: BoxProps) => (
  <box runtime="render.runtime.runtime.CardGrid" width={162} height={214} {...props}>
    <image name="ctn" skin="ui/heroList/tujianlvse.png" width={162} height={214} />
    <image name="icon" x={8} y={14} width={146} height={146} />
    <Aptitude />
    <image name="camp" x={8} y={40} width={36} height={36} />
    <PaleText name="level" right={12} y={124} fontSize={20} />
    <image skin="ui/heroList/foot.png" x={7} y={152} width={148} height={55} />
    <PaleText name="labName" y={154} width={162} align="center" />
    <Stars name="star" centerX={0} y={182} />
    <Selected width={162} height={214} />
    <Marks width={162} y={42} />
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

/** What is to be known of a hero besides; the data shows those that apply. */
const Marks = ({ width, y }: { width: number; y: number }) => (
  <>
    <image name="heXin" skin="ui/baseImg/heXin.png" x={52} y={4} visible={false} />
    <image name="fengshen" skin="ui/heroList/fengshen.png" x={44} y={y} visible={false} />
    <image name="link" skin="ui/heroList/lianjie.png" x={76} y={y} visible={false} />
    <image name="team" skin="ui/heroList/shangzhen.png" x={3} y={y + 32} visible={false} />
    <image name="tip" skin="ui/baseImg/tip.png" x={width - 28} y={2} visible={false} />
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
    <PaleText name="level" right={10} y={76} fontSize={18} />
    <image name="lock" skin="ui/baseImg/img_suo.png" x={28} y={24} />
    {isNamed && <Text name="name" x={-10} y={104} width={120} align="center" fontSize={20} />}
    {children}
  </box>
);
