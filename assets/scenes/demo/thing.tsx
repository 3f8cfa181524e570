/** A page on which one thing grows, made of the shelf's pieces. */

import {
  Foot,
  HangingTabs,
  Heading,
  HeroCell,
  Low,
  Medal,
  Medals,
  Page,
  Ribbon,
  Scene,
} from '#pieces';

/**
 * A dot is given as the name of its field, such as 'imgTipSoul', and entries without one leave it
 * out. What stands in Low begins beneath the scene's edge of 648: the medal at 700, the heading at
 * 812, and the list from 866 to 990. If the edge moves, these have to be looked at again. Foot
 * takes one object for jade here, where a page with two such buttons hands it an array, and costs
 * names two fields to be filled from code.
 */
export default (
  <Page
    scene={
      <Scene skin="ui/bgs/img_houjiebg.jpg" edge={648} grows>
        <Medals side="right">
          <Medal var="btnRule" sign="rules" text="规则" ring="ringRule" />
          <Medal var="btnRank" sign="rank" text="排行" dot="imgTipRank" />
        </Medals>
        <HangingTabs
          var="tabChange"
          tabs={[{ text: '强化' }, { text: '铸灵', dot: 'imgTipSoul' }]}
        />
        <Ribbon var="labName" text="凤鸣剑 +26" />
      </Scene>
    }
    pages={{
      var: 'tabOper',
      items: [
        { text: '合成', sign: 'forge' },
        { text: '打造', sign: 'mould', dot: 'imgTipForge' },
        { text: '护符', sign: 'charm' },
        { text: '异宝', sign: 'treasure' },
        { text: '晶核', sign: 'gem', dot: 'imgTipGem' },
      ],
    }}
    tools={[{ var: 'btnMelt', text: '熔铸', sign: 'melt' }]}
  >
    <Low>
      <Medal var="btnReset" sign="reset" text="重置" isOnPaper x={540} y={700} />
      <Heading text="上阵伙伴" note="5/5" x={24} y={812} />
      <list var="listHero" x={40} y={866} width={670} height={124} repeatY={1} spaceX={12}>
        <HeroCell />
      </list>
      <Foot
        costs={['boxCost1', 'boxCost2']}
        jade={{ var: 'btnQuickUp', label: '一键强化', dot: 'imgTipQuick' }}
        gold={{ var: 'btnUp', label: '强化', dot: 'imgTipUp' }}
      />
    </Low>
  </Page>
);
