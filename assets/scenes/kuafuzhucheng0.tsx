/**
 * The war god's mountain: his boss, his altar, the ranked season and his arena, each with its name
 * on a board.
 */

import { BrushText, Dot, Page, PaleText, Scene, TallBox } from '#pieces';

interface PlaceProps {
  /** Field of the view for the board; with a 1 behind it that of the picture that is touched. */
  name: string;
  text: string;
  dot: string;
  /**
   * The middle of the board, and of the picture with its size; both from the middle of the scene.
   */
  board: [x: number, y: number];
  picture: [x: number, y: number, width: number, height: number];
}

const Place = ({
  name,
  text,
  dot,
  board: [x, y],
  picture: [left, top, width, height],
}: PlaceProps) => (
  <>
    <image
      var={`${name}1`}
      x={left - width / 2}
      y={top - height / 2}
      width={width}
      height={height}
    />
    <image var={name} skin="ui/warGod/board.png" x={x - 103} y={y - 38} mouseEnabled={false}>
      <BrushText text={text} width={206} height={72} align="center" valign="middle" fontSize={40} />
      <Dot var={dot} x={178} y={0} />
    </image>
  </>
);

export default (
  <Page
    scene={
      <Scene skin="ui/bgs/warGodCity.jpg" edge={1218} sinks>
        <TallBox x={375} y={1074}>
          <image skin="ui/warGod/duel.png" x={-150} y={-206} />
        </TallBox>
        <box x={375} y={658} width={1} height={1} mouseThrough>
          <Place
            name="imgBoss"
            text="斗魁"
            dot="imgTipBoss"
            board={[0, -40]}
            picture={[0, -240, 460, 380]}
          />
          <Place
            name="imgWorship"
            text="祭坛"
            dot="imgTipWorship"
            board={[-234, 140]}
            picture={[-245, 20, 230, 250]}
          />
          <Place
            name="imgRank"
            text="排位赛"
            dot="imgTipKing"
            board={[230, 120]}
            picture={[235, 10, 230, 250]}
          />
          <Place
            name="imgBattle"
            text="武神坛"
            dot="imgTipPractice"
            board={[0, 506]}
            picture={[0, 400, 560, 270]}
          />
          <box var="boxDoing" x={-109} y={424} width={218} height={44} mouseEnabled={false}>
            <image skin="ui/baseImg/pill.png" width={218} height={44} />
            <PaleText
              var="labDoing"
              width={218}
              height={42}
              align="center"
              valign="middle"
              fontSize={25}
              bold
              color="#b7f718"
            />
          </box>
        </box>
      </Scene>
    }
    tools={[
      { var: 'btnTop', text: '名人堂', sign: 'champions' },
      { var: 'btnShop', text: '商店', sign: 'shop' },
      { var: 'btnTip', text: '规则', sign: 'rules' },
    ]}
  />
);
