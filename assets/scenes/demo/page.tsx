/** A page with a list, made of the shelf's pieces. */

import { EdgeTabs, Foot, Medal, Medals, Page, Row, Scene } from '#pieces';

/**
 * The list starts at 480, 20 below the scene's edge of 460, so the two numbers have to move
 * together. It has top and bottom instead of a height and so stretches with the page, while the
 * 250 below keeps it clear of the Foot. The box around Row repeats its 702 by 112, as the list
 * measures its cells by the box.
 */
export default (
  <Page
    purse={14}
    scene={
      <Scene skin="ui/bgs/img_houjiebg.jpg" edge={460} title="每日任务">
        <Medals side="right">
          <Medal var="btnRule" sign="rules" text="规则" />
        </Medals>
        <EdgeTabs
          var="tabType"
          tabs={[
            { text: '日常' },
            { text: '周常', dot: 'imgTipWeek' },
            { text: '成就' },
            { text: '兑换' },
          ]}
        />
      </Scene>
    }
    tools={[{ var: 'btnSelf', text: '自选', sign: 'swap' }]}
  >
    <list var="listTask" x={24} top={480} bottom={250} width={702} spaceY={12}>
      <box width={702} height={112}>
        <Row width={702} height={112} />
      </box>
    </list>
    <Foot
      jade={[
        { var: 'btnBuy', label: '买点数' },
        { var: 'btnGo', label: '前往' },
      ]}
      gold={{ var: 'btnAll', label: '一键领取' }}
    />
  </Page>
);
