/**
 * The page on which the further attributes of an ornament are drawn anew: the old ones left, the
 * new ones right.
 */

import { Foot, LitRow, Text } from '#pieces';
import { TenTimes } from './tenTimes';

/**
 * Sets two columns of attribute rows side by side under their headings, with an arrow between, and
 * a foot to draw again or save. Both columns use one set of list values, so a row on the left
 * stands level with its counterpart on the right.
 */
const WIDTH = 342;
const HEIGHT = 80;
/**
 * The headings stand at 540, 50 above the rows.
 */
const TOP = 590;

const Heading = ({ text, x, color }: { text: string; x: number; color: string }) => (
  <Text text={text} x={x} y={540} width={WIDTH} align="center" fontSize={27} color={color} bold />
);

/** `at` is where its name begins: the old ones have a lock before it. */
const Attribute = ({ at, locks }: { at: number; locks?: boolean }) => (
  <box width={WIDTH} height={HEIGHT}>
    <LitRow width={WIDTH} height={HEIGHT} />
    {!!locks && <image name="lock" x={12} y={17} width={46} height={46} />}
    <image name="worth" x={at - 28} y={29} width={22} height={22} />
    <Text name="name" x={at} height={HEIGHT} valign="middle" fontSize={26} bold />
    <Text name="value" right={16} y={8} fontSize={29} color="#4e2a26" bold />
    <Text name="top" right={16} y={46} fontSize={22} color="#8a6a50" />
    <image name="full" skin="ui/lingshi/full.png" right={14} y={45} />
  </box>
);

/**
 * Four rows of 80 with 14 after each make 376, so the lists end at 966, just above the text at
 * 976.
 */
const rows = { y: TOP, width: WIDTH, height: 4 * 94, repeatX: 1, repeatY: 4, spaceY: 14 };

/**
 * The mark before a name starts 28 left of it: at 92 it begins at 64, clear of the lock that ends
 * at 58; without a lock, 46 is enough. The columns span 24 to 366 and 384 to 726.
 */
export const Refining = () => (
  <box var="boxxl" width={750} top={0} bottom={0} mouseThrough>
    <Heading text="现在" x={24} color="#5c3b38" />
    <image skin="ui/baseImg/arrow.png" x={355} y={536} width={40} height={40} />
    <Heading text="洗出" x={384} color="#1c6b40" />
    <list var="listxlOld" x={24} {...rows}>
      <Attribute at={92} locks />
    </list>
    <list var="listxlNew" x={384} {...rows}>
      <Attribute at={46} />
    </list>
    <Text var="xiTwoLastNum" y={976} width={750} align="center" color="#7a5140" />
    <Foot
      costs={['boxCost5']}
      jade={{ var: 'BtnSave', label: '保存' }}
      gold={{ var: 'BtnXL', label: '洗练' }}
    />
    <TenTimes var="checkXL" label="洗练十次" />
  </box>
);
