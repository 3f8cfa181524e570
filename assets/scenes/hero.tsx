/**
 * A single hero: himself above, his development on a sheet below, and the tabs at the bottom. Each
 * part has a file of its own in `hero/`.
 */

import { BAR, Bar, Dot, fullScreen, PaleText, Window } from '#pieces';
import { Arrows, AssistBox, BaseButtons, ShareBox, TopButtons } from './hero/buttons';
import { DetailsPage } from './hero/details';
import { EquipPage } from './hero/equip';
import { GradePage } from './hero/grade';
import { Identity, Land } from './hero/identity';
import { Page, SHEET, UPPER } from './hero/layout';
import { OrnamentsTab } from './hero/ornaments';
import { StarPage } from './hero/star';

const TAB = 138;

/** A page of the sheet, with its dots: what it is called may change with the hero. */
const pages: [text: string, sign: string, ...dots: string[]][] = [
  ['详情', 'btn_xiangqing'],
  ['升阶', 'btn_jinjie', 'imggrade', 'imglink'],
  ['升星', 'btn_shengxin', 'imgTipStar', 'imgTiptupo'],
  ['装备', 'btn_zhuangbei', 'imgTipSZ'],
  ['技能', 'btn_jueji', 'imgTipSkill'],
];

const PageTabs = () => (
  <tab var="TabSubType" x={30} y={12} width={TAB * pages.length} height={60}>
    {pages.map((_, at) => (
      <image skin="ui/baseImg/yeqian2.png" x={at * TAB} width={TAB} height={60} />
    ))}
    <image var="imgsel" skin="ui/baseImg/yeqian.png" tint="#f2b84e" width={TAB} height={60} />
    {pages.map(([text, sign, ...dots], at) => (
      <box var={`subItem${at}`} name={`item${at}`} x={at * TAB} width={TAB} height={60}>
        <image name="icon" skin={`ui/hero/${sign}.png`} x={14} y={12} width={36} height={36} />
        <PaleText name="label" text={text} x={52} height={58} valign="middle" />
        {at === pages.length - 1 && (
          <image var="lockjx" skin="ui/baseImg/img_suo.png" x={100} y={12} width={34} height={34} />
        )}
        {dots.map((dot) => (
          <Dot var={dot} x={112} y={-6} />
        ))}
      </box>
    ))}
  </tab>
);

/**
 * The tabs at the bottom. Some are only there for some heroes, so that each is known by a tag of
 * its own.
 */
const tabs = [
  ['item0', '伙伴', 'imgTipSelf'],
  ['item3', '命格', 'imgTipFate'],
  ['item5', '晶核', 'imgTipGem'],
  ['item6', '饰品', 'imgtipcube'],
  ['item7', '天赋', 'imgTipTianFu'],
  ['item8', '副将', 'imgTipDeputy'],
].map(([tag, text = '', dot]) => ({ tag, text, dot, skin: `ui/hero/${tag}.png` }));

export default (
  <view {...fullScreen}>
    <box
      var="boxTop"
      width={750}
      height={UPPER}
      left={0}
      right={0}
      top={0}
      bottom={BAR + SHEET}
      mouseThrough
    >
      <Land />
      <box width={750} height={UPPER} top={0} bottom={0} centerX={0} mouseThrough>
        <Identity />
        <Arrows />
        <BaseButtons />
        <TopButtons />
        <AssistBox />
        <ShareBox />
      </box>
    </box>

    <box var="boxBase" width={750} height={SHEET} centerX={0} bottom={BAR}>
      <Window width={750} height={SHEET} />
      <PageTabs />
      <DetailsPage />
      <GradePage />
      <StarPage />
      <EquipPage />
      <Page var="boxSkill" />
    </box>
    <box var="boxFate" left={0} right={0} top={0} bottom={0} visible={false} mouseThrough />
    <box var="boxGem" left={0} right={0} top={0} bottom={0} visible={false} mouseThrough />
    <OrnamentsTab />
    <box var="boxBeast" left={0} right={0} top={0} bottom={0} visible={false} mouseThrough />
    <box var="boxDeputy" left={0} right={0} top={0} bottom={0} visible={false} mouseThrough />

    <Bar pages={{ var: 'tabType', items: tabs }} />
  </view>
);
