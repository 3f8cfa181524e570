/** What nobody needs any more goes into the pot; up to fifteen things fit. */

import {
  Coin,
  Foot,
  Nothing,
  Page,
  PaleText,
  PaperTabs,
  Ribbon,
  RichText,
  Scene,
  Tray,
} from '#pieces';

/**
 * Collects things from a grid that is sorted by tabs, and shows above the buttons what they would
 * yield. The row of studs has room for the whole pot: 15 × 16 + 14 × 4 = 296 of 300. The Tray is
 * held by top and bottom instead of a height, so it grows with the screen; its lower edge at 316
 * stays 20 above the gains, which end at 236 + 60 = 296. Five cells fill its width exactly, 5 ×
 * 108 + 4 × 35 = 680. In a cell the shade and tick follow the content, so that they are drawn over
 * it.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene skin="ui/bgs/melting.jpg" edge={472}>
        <list
          var="listStuds"
          x={228}
          y={326}
          width={300}
          height={20}
          repeatY={1}
          spaceX={4}
          mouseEnabled={false}
        >
          <image width={16} height={16} />
        </list>
        <Ribbon var="labFenJieCount" />
      </Scene>
    }
  >
    <PaperTabs
      var="tabType"
      x={24}
      y={520}
      tabs={[
        { text: '装备' },
        { text: '异宝', dot: 'imgTip2' },
        { text: '饰品', dot: 'imgTip4' },
        { text: '仙器', dot: 'imgTip5' },
      ]}
    />
    <Tray
      var="listEquip"
      x={35}
      top={594}
      bottom={316}
      width={680}
      repeatX={5}
      spaceX={35}
      spaceY={20}
    >
      <box runtime="render.forge.EquipMeltGrid" width={108} height={108}>
        <box name="ctn" width={108} height={108} />
        <box name="chosen" width={108} height={108} visible={false}>
          <image skin="ui/baseImg/shade.png" width={108} height={108} />
          <image skin="ui/baseImg/img_gou.png" x={30} y={30} width={48} height={48} />
        </box>
      </box>
    </Tray>
    <Nothing kind="forge" of="listEquip" text="没有可以熔铸的东西" y={760} />
    <Foot
      costs={['boxNone']}
      jade={{ var: 'btnAll', label: '一键选择' }}
      gold={{ var: 'btnFenJie', label: '熔铸' }}
    />
    <box var="imgGet" width={750} height={60} bottom={236} mouseThrough>
      <PaleText text="可得" x={26} height={60} valign="middle" fontSize={25} bold />
      <list var="listGains" x={96} width={630} height={60} repeatY={1} spaceX={16}>
        <box runtime="render.forge.EquipFenJieBox" width={196} height={60}>
          <Coin name="icon" y={6} width={48} height={48} />
          <RichText name="text" x={54} y={16} width={142} wordWrap={false} fontSize={22} />
        </box>
      </list>
    </box>
  </Page>
);
