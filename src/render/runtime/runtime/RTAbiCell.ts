/** An attribute in a summary; the child "imgBg" stripes every other row. */

import { AbiRow } from '../abi/AbiRow';

export class RTAbiCell extends AbiRow {}
