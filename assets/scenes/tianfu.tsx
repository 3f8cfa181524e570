/** A hero's talents: a tree in which one blooms in each tier. Lies in the hero panel. */

import {
  CostLine,
  Dot,
  GoldButton,
  HeroArrows,
  HeroTitle,
  JadeButton,
  Medal,
  Page,
  PaleText,
  RichText,
  Row,
  Scene,
  Text,
} from '#pieces';

/**
 * How far the tiers lie apart, where the middles of the branches are, and how much room trunk and
 * crown have.
 */
const TIER = 190;
const middles = [186, 375, 564];
const CROWN = 110;
const TRUNK = 150;
const TREE = CROWN + 7 * TIER + TRUNK;

/** Each number is a place of the tree, three in a tier; the last stands alone above all. */
const placeOf = (at: number) => {
  const tier = Math.floor((at - 1) / 3);
  const x = at === 22 ? 375 : middles[(at - 1) % 3]!;
  return { x: x - 50, y: TREE - TRUNK - tier * TIER - 50 };
};

const Talent = ({ at }: { at: number }) => (
  <box
    var={`box${at}`}
    runtime="render.runtime.tianfu.CardTalentCell"
    {...placeOf(at)}
    width={100}
    height={132}
    mouseEnabled
  >
    <image name="limb" x={50} y={50} anchorX={0.5} mouseEnabled={false} />
    <image name="bloom" skin="ui/tianfu/bloom.png" x={-38} y={-38} mouseEnabled={false} />
    <image name="ring" skin="ui/tianfu/ring.png" x={-4} y={-4} width={108} height={108} />
    <image name="icon" x={12} y={12} width={76} height={76} />
    <image name="lock" skin="ui/baseImg/img_suo.png" x={66} y={62} width={36} height={36} />
    <PaleText name="name" x={-20} y={102} width={140} align="center" fontSize={23} />
    <Dot var={`imgTip${at}`} x={78} y={-4} />
  </box>
);

export default (
  <Page
    bar={false}
    strip={false}
    scene={<Scene skin="ui/bgs/talents.jpg" edge={1218} top={0} grows />}
  >
    <panel var="SkillPanel" top={160} bottom={464} width={750} vScrollBarSkin="">
      <image skin="ui/tianfu/trunk.png" x={300} y={TREE - TRUNK + 10} />
      {Array.from({ length: 22 }, (_, at) => (
        <Talent at={22 - at} />
      ))}
      <image var="SelImg" skin="ui/tianfu/chosen.png" width={128} height={128} />
      <box y={TREE} width={750} height={1} />
    </panel>
    <PaleText var="joblab" y={118} width={750} align="center" fontSize={25} />
    <HeroTitle />
    <HeroArrows at={[2, 676, 670]} />
    <Medal var="BtnJXGZ" sign="luckyStar" text="吉星高照" x={646} bottom={476} dot="imgjxgzTip" />

    <box width={750} height={334} bottom={116} mouseThrough>
      <Row kind="light" x={14} width={722} height={154} />
      <image var="imgSkill" x={34} y={24} width={106} height={106} />
      <Text var="labname" x={164} y={22} fontSize={33} bold color="#8a1f2c" />
      <RichText var="skillDesc" x={164} y={70} width={556} fontSize={24} />
      <CostLine var="BoxCost" isOnInk x={526} y={172} anchorX={0.5} />
      <JadeButton var="btnReset" label="重置" x={18} y={228} width={142} height={82} />
      <JadeButton var="btnRecommend" label="推荐" x={174} y={228} width={142} height={82} />
      <GoldButton var="btnAct" x={330} y={228} width={402} height={82} labelSize={34} />
    </box>
  </Page>
);
