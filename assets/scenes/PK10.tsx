/** What everybody did in a fight: damage, healing, and what he took; own people on the left. */

import { CloseButton, FightSide, fullScreen, HeroHead, PaleText } from '#pieces';

/**
 * Lays out the sheet of a finished fight as two facing columns, with one cell for each hero and a
 * nested list of bars inside each cell. Rows is used twice, once for each side, and binds its list
 * to a separate var, while the parts of a repeated cell carry a name because they exist once per
 * cell. The pairs in kinds feed the colour key at the foot: the number picks the skin of a bar,
 * and the index picks its place.
 */
const kinds = [
  [1, '伤害'],
  [2, '治疗'],
  [3, '承伤'],
] as const;

/**
 * The foe's cell mirrors the own one, so moving a part on one side needs the matching move on the
 * other. In a cell 363 wide, the own head starts at 10 and the foe's at 363 - 10 - 96 = 257. The
 * value list is 100 high for three bars: 3 * 30 + 2 * 4 = 98.
 */
const Rows = ({ isFoe }: { isFoe: boolean }) => (
  <list
    var={isFoe ? 'listTarget' : 'listSelf'}
    x={isFoe ? 381 : 6}
    top={188}
    bottom={106}
    width={363}
    spaceY={8}
    selectEnable={false}
  >
    <box runtime="render.battle.runtime.RTFStatic" width={363} height={120}>
      <image skin={`ui/zhandou/${isFoe ? 'row_foe' : 'row_own'}.png`} width={363} height={120} />
      <HeroHead name="boxGrid" size={96} x={isFoe ? 257 : 10} y={12} mouseEnabled={false} />
      <image name="camp" x={isFoe ? 325 : 78} y={6} width={32} height={32} />
      <list
        name="listValues"
        x={isFoe ? 16 : 118}
        y={11}
        width={230}
        height={100}
        spaceY={4}
        selectEnable={false}
      >
        <box runtime="render.battle.runtime.RTFV" width={230} height={30}>
          <progressBar
            name="progValue"
            skin="ui/yingxiongbuzhen1/progress_xuetiao1.png"
            width={230}
            height={28}
          />
          <PaleText name="labValue" width={222} height={28} align="right" valign="middle" />
        </box>
      </list>
      <image
        name="imgMVP"
        skin="ui/yingxiongbuzhen1/MVP.png"
        x={isFoe ? 262 : 14}
        y={-6}
        visible={false}
      />
    </box>
  </list>
);

/**
 * The key is built from kinds in steps of 170, so its swatches stand at 30, 200 and 370. Their
 * value of 1 fills them, which shows the plain colour.
 */
export default (
  <view {...fullScreen}>
    <image
      var="imgbg"
      skin="ui/baseImg/zhezhao1.png"
      alpha={0.94}
      left={-5}
      right={-5}
      top={-130}
      bottom={-5}
      mouseEnabled
    />
    <box width={750} centerX={0} top={0} bottom={0} mouseThrough>
      <FightSide name="labMyName" result="resultSelf" />
      <FightSide isFoe name="labTargetName" result="resultTar" />
      <Rows isFoe={false} />
      <Rows isFoe />
    </box>
    <box var="btnClose1" left={0} right={0} bottom={0} height={98}>
      <image skin="ui/baseImg/bar_bottom.png" left={-6} right={-6} height={104} />
      <box width={750} height={98} centerX={0} mouseThrough>
        <list var="listFights" x={20} y={-62} width={620} height={54} repeatY={1} spaceX={10}>
          <box width={64} height={54}>
            <image skin="ui/baseImg/pill.png" width={64} height={54} />
            <PaleText
              name="labFight"
              width={64}
              height={54}
              align="center"
              valign="middle"
              fontSize={26}
            />
          </box>
        </list>
        {kinds.map(([kind, text], at) => (
          <>
            <progressBar
              skin={`ui/yingxiongbuzhen1/progress_xuetiao${kind}.png`}
              value={1}
              x={30 + at * 170}
              y={37}
              width={36}
              height={24}
            />
            <PaleText text={text} x={76 + at * 170} height={98} valign="middle" fontSize={25} />
          </>
        ))}
        <CloseButton x={654} y={10} />
      </box>
    </box>
  </view>
);
