/**
 * A pool in the moonlight, where one ornament is refined, identified, strengthened and upgraded.
 */

import { Medal, Medals, Page, Ribbon, Scene } from '#pieces';
import { Identifying } from './ornaments/identifying';
import { Refining } from './ornaments/refining';
import { Strengthening } from './ornaments/strengthening';
import { Upgrading } from './ornaments/upgrading';

/**
 * Joins four kinds of work on an ornament in one page: the jewel, its name and the rules stay in
 * the scene above, while the tabs choose the work below. Tabs and children stand in the same
 * order, from refining to upgrading, and must be kept in step. The jewel is anchored in its
 * middle, so (375, 226) is its centre.
 */
export default (
  <Page
    strip={false}
    scene={
      <Scene skin="ui/bgs/moonPool.jpg" edge={470} top={0}>
        <image
          var="imgJewel"
          x={375}
          y={226}
          width={230}
          height={230}
          anchorX={0.5}
          anchorY={0.5}
        />
        <Medals side="right" top={0}>
          <Medal var="btnRule" sign="rules" text="规则" />
        </Medals>
        <Ribbon var="labName" />
      </Scene>
    }
    pages={{
      var: 'tabStrong',
      items: [
        { text: '洗练', sign: 'drop' },
        { text: '鉴定', sign: 'appraise' },
        { text: '强化', sign: 'hammer', dot: 'tip1' },
        { text: '升级', sign: 'level', dot: 'tip4' },
      ],
    }}
  >
    <Refining />
    <Identifying />
    <Strengthening />
    <Upgrading />
  </Page>
);
