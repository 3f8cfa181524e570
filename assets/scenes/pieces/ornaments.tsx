/** What the pages and windows about ornaments have in common. */

import type { Elements } from '#scene/elements';
import { GoldButton, JadeButton } from './buttons';
import { Row } from './frames';
import { Text } from './texts';
import { MoreBelow } from './tips';

type BoxProps = Elements['box'];

interface LineProps extends BoxProps {
  width: number;
  height: number;
  /** Sizes of the name, the value and its top. */
  sizes?: readonly [name: number, value: number, top: number];
  /** Where the value ends. */
  end?: number;
}

/**
 * An attribute in one line: the stone of its worth, its value, how that would change, and how high
 * it can rise; data: what `ornamentLine` makes.
 */
export const OrnamentLine = ({
  width,
  height,
  sizes = [22, 22, 22],
  end = width * 0.47,
  ...props
}: LineProps) => {
  const [name, value, top] = sizes;
  const middle = { height, valign: 'middle' } as const;
  return (
    <box width={width} height={height} {...props}>
      <image name="worth" x={10} y={(height - 22) / 2} width={22} height={22} />
      <Text name="name" x={42} fontSize={name} color="#5c3b38" {...middle} />
      <Text
        name="value"
        width={end}
        align="right"
        fontSize={value}
        color="#4e2a26"
        bold
        {...middle}
      />
      <image name="way" x={end + 14} y={(height - 18) / 2} width={18} height={18} />
      <Text name="gain" x={end + 38} fontSize={value} bold {...middle} />
      <Text
        name="top"
        x={width - 174}
        width={160}
        align="right"
        fontSize={top}
        color="#8a6a50"
        {...middle}
      />
      <image name="full" skin="ui/lingshi/full.png" x={width - 78} y={(height - 28) / 2} />
    </box>
  );
};

/** How far the light of a row reaches beyond it. */
const SHINE = 10;

/** The ground of a row that can shine; data: `light: { visible }`. */
export const LitRow = ({
  isLit = false,
  width = 0,
  height,
  ...props
}: BoxProps & { isLit?: boolean }) => (
  <>
    <Row
      name="ground"
      width={width}
      {...(height === undefined ? { top: 0, bottom: 0 } : { height })}
      {...props}
    />
    <image
      name="light"
      skin="ui/baseImg/row_light.png"
      x={-SHINE}
      width={width + 2 * SHINE}
      {...(height === undefined
        ? { top: -SHINE, bottom: -SHINE }
        : { y: -SHINE, height: height + 2 * SHINE })}
      visible={isLit}
    />
  </>
);

/**
 * The head of a window about one ornament: its silk, its icon, its name, and what can be chosen.
 */
export const OrnamentHead = ({ text }: { text: string }) => (
  <>
    <image skin="ui/baseImg/img_tipspz5.png" var="imgSilk" x={8} y={8} width={674} height={148} />
    <box var="imgctn" x={24} y={20} width={124} height={120} />
    <image skin="ui/baseImg/row.png" x={168} y={28} width={440} height={54} />
    <Text
      var="equipname"
      x={188}
      y={28}
      width={400}
      height={54}
      valign="middle"
      fontSize={30}
      bold
    />
    <label
      text={text}
      x={170}
      y={96}
      fontSize={24}
      color="#fff5e3"
      stroke={4}
      strokeColor="#1d1921"
    />
  </>
);

/** So high is a line of a result; its manager makes each row as high as its lines. */
const LINE = 34;

/**
 * Ten results below each other, of which the player chooses, and the buttons that keep them or
 * none.
 */
export const TenResults = ({ y, height }: { y: number; height: number }) => (
  <>
    <panel var="CPanel" x={18} y={y} width={654} height={height} vScrollBarSkin="">
      <vBox var="boxCont" width={654} space={14}>
        {Array.from({ length: 10 }, (_, at) => (
          <box name={`result${at}`} width={654} height={188}>
            <LitRow width={654} />
            <checkBox
              name="state"
              skin="ui/baseImg/checkbox.png"
              x={22}
              width={46}
              height={46}
              centerY={0}
              mouseEnabled={false}
            />
            <list
              name="lines"
              x={84}
              y={9}
              width={556}
              height={5 * LINE}
              repeatX={1}
              mouseEnabled={false}
            >
              <OrnamentLine width={556} height={LINE} sizes={[23, 25, 22]} />
            </list>
          </box>
        ))}
      </vBox>
    </panel>
    <MoreBelow bottom={122} />
    <JadeButton var="btnCancel" label="全部放弃" x={44} bottom={30} width={270} height={78} />
    <GoldButton var="btnSure" label="保存" x={330} bottom={26} width={316} height={86} />
  </>
);
