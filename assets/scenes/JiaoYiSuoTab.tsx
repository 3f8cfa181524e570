/**
 * The auction house: a minister who never hurries behind his desk, and below him the page that was
 * chosen.
 */

import { Backdrop, Bubble, Page, Scene, STRIP } from '#pieces';

const EDGE = 338;
const fill = { left: 0, right: 0, top: 0, bottom: 0 };

/** Who sells stands behind the desk; the paper of the page covers his feet. */
const Hall = () => (
  <box left={0} right={0} top={STRIP} height={EDGE - STRIP}>
    <Backdrop skin="ui/bgs/auction.jpg" />
    <box width={750} centerX={0} top={0} bottom={0}>
      <box var="boxModel" x={566} y={272} />
      <image skin="ui/auction/desk.png" x={330} y={178} />
      <image skin="ui/auction/block.png" x={360} y={172} />
      <image var="imgGavel" skin="ui/auction/gavel.png" x={374} y={138} rotation={-16} />
    </box>
  </box>
);

export default (
  <Page
    scene={
      <box {...fill} mouseThrough>
        <Hall />
        <Scene edge={EDGE} title="拍卖行">
          <image
            var="imgSold"
            skin="ui/auction/sold.png"
            x={420}
            y={250}
            anchorX={0.5}
            anchorY={0.5}
            visible={false}
          />
          <Bubble var="labWords" writes tail="right" x={28} y={206} width={252} />
        </Scene>
        <box var="boxContent" {...fill} mouseThrough />
      </box>
    }
    pages={{
      var: 'TabExchange',
      items: [
        { text: '购买', sign: 'gavel' },
        { text: '我的交易', sign: 'stall', dot: 'imgTipStall' },
        { text: '伙伴置换', sign: 'swap' },
      ],
    }}
    tools={[{ var: 'btntip', text: '拍卖规则', sign: 'rules' }]}
  />
);
