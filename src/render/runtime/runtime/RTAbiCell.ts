/** An attribute in a summary. The child "imgBg" colours every other row. */

import { AbiRow } from '../abi/AbiRow';

export class RTAbiCell extends AbiRow {}
