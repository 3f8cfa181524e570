/** What is said beside things: a bubble, the time that is left, and why a list is empty. */

import type { Elements } from '#scene/elements';
import { tagFor } from '#scene/tagFor';
import type { Missing } from '../../art/nothing';
import { JadeButton } from './buttons';
import { PaleText, Text, TimeText } from './texts';

const EmptyNote = tagFor('render.runtime.runtime.EmptyNote', 'box');
const TickLab = tagFor('customUI.TickLab', 'label');

interface BubbleProps extends Omit<Elements['label'], 'x' | 'y' | 'width'> {
  /** Where the mouth is. */
  tail: 'left' | 'right' | 'up' | 'down';
  x: number;
  y: number;
  /** Where its words wrap: two lines at most. */
  width?: number;
  /** They write themselves: `view.labWords.tickText('急什么')`. */
  writes?: boolean;
}

/** Room for the tail at its side. */
const TAIL = 26;

/** What somebody says; it is as high as its words, and its upper left corner lies at x, y. */
export const Bubble = ({ tail, x, y, width = 260, writes, ...words }: BubbleProps) => (
  <box x={x} y={y} width={width + 44}>
    <image
      skin={`ui/baseImg/bubble_${tail}.png`}
      left={tail === 'left' ? -TAIL : 0}
      right={tail === 'right' ? -TAIL : 0}
      top={tail === 'up' ? -TAIL : 0}
      bottom={tail === 'down' ? -TAIL - 16 : -16}
    />
    {writes ? (
      <TickLab {...spoken} width={width} {...words} />
    ) : (
      <Text {...spoken} width={width} {...words} />
    )}
  </box>
);

const spoken = {
  x: 22,
  y: 16,
  fontSize: 27,
  leading: 6,
  color: '#5c3b38',
  wordWrap: true,
  evenLines: true,
  bold: true,
};

interface TimeLeftProps extends Omit<Elements['hBox'], 'var'> {
  /**
   * Field of the view for the time: `view.labTime.text = ...`, and `state` false when it gets
   * short.
   */
  var: string;
  word?: string;
}

/** How long something lasts, on pictures and ink. */
export const TimeLeft = ({ var: time, word = '剩余', ...props }: TimeLeftProps) => (
  <hBox height={46} space={10} align="middle" {...props}>
    <image skin="ui/baseImg/time.png" left={-14} right={-20} height={46} />
    <image skin="ui/signs/time.png" tint="#f0c060" width={30} height={30} />
    <label text={word} fontSize={22} color="#d9cfe4" />
    <TimeText var={time} fontSize={25} color="#fff3c8" color1="#fff3c8" bold />
  </hBox>
);

type NothingProps = Parameters<typeof EmptyNote>[0] & {
  /** Why there is nothing. */
  text: string;
  /** Field of the view for the sentence, where it changes. */
  textVar?: string;
  /** What leads on. */
  button?: Elements['scaleButton'];
  /** What would lie there; the list is `art/nothing.ts`. */
  kind?: Missing;
  /** On a picture instead of paper. */
  isOnPicture?: boolean;
};

/**
 * In place of an empty list, 600 x 300: a small scene, one sentence and one button. On pages it
 * takes `top` and `bottom` of the list: it is larger then, and lies in the middle of the free
 * paper. It is hidden at first. With `of`, the name of a list beside it, it comes and goes by
 * itself.
 */
export function Nothing(all: NothingProps) {
  const { text, textVar, button, kind = 'bag', isOnPicture, ...props } = all;
  const Words = isOnPicture ? PaleText : Text;
  const isOnPage = props.bottom !== undefined || props.height !== undefined;
  const high = isOnPage ? 258 : 190;
  const below = button && isOnPage ? 144 : 54;
  const place = isOnPage ? { centerY: -10, height: high + below } : { y: -40, height: 340 };
  return (
    <EmptyNote
      width={600}
      height={isOnPage ? undefined : 300}
      centerX={0}
      visible={false}
      {...props}
    >
      <box width={600} {...place} mouseThrough>
        <image
          skin={`ui/nothing/${kind}.png`}
          centerX={0}
          width={Math.round(high * 1.79)}
          height={high}
        />
        <Words
          var={textVar}
          text={text}
          y={high + 8}
          width={600}
          align="center"
          fontSize={26}
          {...(!isOnPicture && { color: '#7a5140' })}
          wordWrap
        />
        {!!button && <JadeButton centerX={0} y={high + 64} width={250} height={76} {...button} />}
      </box>
    </EmptyNote>
  );
}
