/**
 * Several pieces of equipment become the next better one; what is there of them glows in the steel.
 */

import {
  Chosen,
  CostLine,
  CountRow,
  Dot,
  GoldButton,
  HangingTabs,
  JadeButton,
  Low,
  Nothing,
  Page,
  PaleText,
  PaperTabs,
  Ribbon,
  RichText,
  Row,
  Scene,
  Text,
  Thing,
} from '#pieces';

/**
 * Shows a recipe in the scene above and the choice of equipment on the paper below, with amount,
 * price and buttons in a strip at the foot. Two sets of tabs, one hanging in the scene and one on
 * the paper, narrow what the list offers. The texts, pictures and amounts are left open here and
 * reach the layout through the vars. The strip ends 116 above the lower edge, because this page
 * draws no bar of its own and leaves that room free.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene
        skin="ui/bgs/composing.jpg"
        edge={568}
        sinks
        feet={568}
        hung={
          <HangingTabs
            var="tabTypeTop"
            tabs={[
              { text: '装备', dot: 'imgTipHero' },
              { text: '领主', dot: 'imgTipLeadrole' },
            ]}
          />
        }
      >
        <box var="EffboxLoop" x={375} y={520} />
        <box var="boxRecipe" width={750} height={568} mouseThrough>
          <image skin="ui/combine/ring.png" x={281} y={192} width={188} height={188} />
          <Thing var="imgItem1" size={124} x={313} y={222} />
          <Thing var="imgItem" size={108} x={321} y={390} />
          <box x={447} y={420} width={104} height={44}>
            <image skin="ui/baseImg/pill.png" width={104} height={44} />
            <PaleText
              var="labPro"
              width={104}
              height={44}
              align="center"
              valign="middle"
              fontSize={26}
              bold
            />
          </box>
          <list
            var="listSteel"
            x={150}
            y={492}
            width={450}
            height={40}
            repeatY={1}
            spaceX={6}
            mouseEnabled={false}
          >
            <image width={108} height={36} />
          </list>
          <Ribbon var="labName" />
        </box>
        <box var="boxEff1" x={375} y={444} />
        <box var="boxEff2" x={375} y={286} />
      </Scene>
    }
  >
    <Low>
      <PaperTabs
        var="tabType"
        x={24}
        y={612}
        tabs={[
          { text: '武器', dot: 'imgTip0' },
          { text: '衣服', dot: 'imgTip1' },
          { text: '头盔', dot: 'imgTip2' },
          { text: '鞋子', dot: 'imgTip3' },
        ]}
      />
      <list
        var="listEquip"
        x={24}
        y={684}
        width={702}
        height={170}
        repeatX={5}
        spaceX={35}
        spaceY={14}
      >
        <box runtime="render.forge.EquipComBox" width={108} height={150}>
          <box name="ctn" width={108} height={108} />
          <Chosen x={-4} y={-4} width={116} height={116} />
          <Text name="name" x={-14} y={112} width={136} align="center" fontSize={23} bold />
          <Dot name="imgTip" x={92} y={-8} />
        </box>
      </list>
      <Nothing kind="forge" of="listEquip" text="领主的装备还没有配方，牛烈正在翻书。" y={700} />
      <box var="boxDesc" x={24} y={866} width={702} height={108}>
        <Row width={702} height={108} />
        <RichText var="labDesc" x={24} y={18} width={654} fontSize={25} />
      </box>
    </Low>
    <box width={750} height={222} bottom={116}>
      <image
        skin="ui/baseImg/bar_bottom.png"
        left={-1000}
        right={-1000}
        top={0}
        bottom={0}
        mouseEnabled
      />
      <box var="boxCount" width={750} height={100} mouseThrough>
        <CountRow
          sliderVar="sliderCnt"
          lessVar="btnDecrease"
          moreVar="btnAdd"
          x={14}
          y={12}
          scaleX={0.78}
          scaleY={0.78}
        />
        <hBox x={436} y={18} height={48} align="middle">
          <PaleText var="labCnt" fontSize={34} bold />
          <PaleText var="labMaxCnt" fontSize={26} />
        </hBox>
        <CostLine var="boxCost" isOnInk x={530} y={22} />
      </box>
      <JadeButton var="btnAll" label="一键合成" x={26} y={115} width={280} height={78}>
        <Dot var="tipAll" x={260} y={-6} />
      </JadeButton>
      <GoldButton
        var="btnCom"
        label="合成"
        labelSize={34}
        x={326}
        y={109}
        width={400}
        height={86}
      />
    </box>
  </Page>
);
