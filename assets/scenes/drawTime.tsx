/** How long the draws go on, and the way to each that runs. */

import { Dot, EventPage, JadeButton, Nothing, ON_PAPER, ROW_WIDTH, Row, Text } from '#pieces';

/** By their icons above the hunt. */
const DRAWS = [
  { var: 'btnFree', name: '自选十连' },
  { var: 'btnThousand', name: '千抽' },
  { var: 'btnFate', name: '命运宝藏' },
  { var: 'btnOptionFanPai', name: '翻牌' },
  { var: 'btnShake', name: '骰子寻宝' },
  { var: 'btnLuckyBox', name: '幸运魔盒' },
  { var: 'btnLegentSummon', name: '传奇召唤' },
];
/**
 * The picture's 14 + 88 + 14 and the button's 23 + 70 + 23 both come to this height, so their y
 * has to change with it.
 */
const HEIGHT = 116;

/**
 * Each way starts hidden, and code has to show those that run. A field's name is also that of its
 * picture: btnFree draws ui/zhujieperson/btnFree.png, so renaming one means renaming the other.
 * The JadeButton is there for its looks; with its mouse off, a press on it counts for the whole
 * row.
 */
export default (
  <EventPage>
    <Nothing var="none" text="这一场刚散，下一场很快开锣" kind="wares" {...ON_PAPER} />
    <vBox x={ON_PAPER.x} y={ON_PAPER.top} width={ROW_WIDTH} space={8}>
      {DRAWS.map(({ var: field, name }) => (
        <scaleButton var={field} width={ROW_WIDTH} height={HEIGHT} visible={false}>
          <Row width={ROW_WIDTH} height={HEIGHT} />
          <image skin={`ui/zhujieperson/${field}.png`} x={20} y={14} width={88} height={88} />
          <Text text={name} x={130} height={HEIGHT} valign="middle" fontSize={32} bold />
          <JadeButton label="前往" x={522} y={23} width={160} height={70} mouseEnabled={false} />
          <Dot name="dot" x={ROW_WIDTH - 16} y={0} />
        </scaleButton>
      ))}
    </vBox>
  </EventPage>
);
