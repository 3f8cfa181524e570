/** The game's texts: brown on paper, pale and outlined on everything else. */

import type { Elements } from '#scene/elements';
import { tagFor } from '#scene/tagFor';

type LabelProps = Elements['label'];

/** On paper. */
export const Text = (props: LabelProps) => <label fontSize={24} color="#5c3b38" {...props} />;

/** On ink, pictures and cells. */
export const PaleText = (props: LabelProps) => (
  <label fontSize={22} color="#fff5e3" stroke={4} strokeColor="#1d1921" {...props} />
);

/** Titles and amounts that are to be seen first. */
export const GoldText = (props: LabelProps) => (
  <PaleText fontSize={30} bold color="#ffe59e" {...props} />
);

/** Titles in brush writing. */
export const BrushText = (props: LabelProps) => (
  <label font="brush" fontSize={42} color="#fff3cf" stroke={6} strokeColor="#5a1220" {...props} />
);

/** On paper, in several colours and lines. */
export const RichText = (props: Elements['html']) => (
  <html fontSize={24} color="#5c3b38" leading={8} {...props} />
);

const ColorfulLab = tagFor('render.runtime.runtime.ColorfulLab', 'label');

/**
 * Time that is left, on ink and pictures: green, or red when it gets short; the label's `state`
 * says which.
 */
export const TimeText = (props: Parameters<typeof ColorfulLab>[0]) => (
  <ColorfulLab
    fontSize={22}
    color1="#55f6cf"
    color2="#ff7373"
    stroke={4}
    strokeColor="#1d1921"
    {...props}
  />
);
