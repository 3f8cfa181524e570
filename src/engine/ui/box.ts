/** The base of all controls: holds others, shows data in them, and can be disabled. */

import { setProperty } from '../core/setProperty';
import { Node } from '../node/node';

export class Box extends Node {
  private data: any = undefined;
  private _disabled = false;
  private _gray = false;

  /** What the control shows; list cells are given the entry of their list. */
  get dataSource(): any {
    return this.data;
  }
  set dataSource(data: unknown) {
    this.data = data;
    this.showData(data);
  }

  /** Grey and not to be clicked; neither `gray` nor `mouseEnabled` is touched by it. */
  get disabled(): boolean {
    return this._disabled;
  }
  set disabled(value: boolean) {
    this._disabled = value;
    this.showGray();
  }

  override get gray(): boolean {
    return this._gray;
  }
  override set gray(value: boolean) {
    this._gray = value;
    this.showGray();
  }

  override get mouseEnabled(): boolean {
    return super.mouseEnabled && !this._disabled;
  }
  override set mouseEnabled(value: boolean) {
    super.mouseEnabled = value;
  }

  private showGray() {
    const isGray = this._gray || this._disabled;
    if (isGray !== super.gray) super.gray = isGray;
  }

  /**
   * Draws the data; cells do their work here. By itself, each field of a record goes to the child of
   * that name: `{ labName: 'Ann', btnBuy: { label: 'Buy', disabled: true } }`.
   */
  protected showData(data: any) {
    if (typeof data === 'object' && data) this.fillChildren(data);
  }

  /** Shows each value in the child of its name; names without a child are left out. */
  protected fillChildren(values: Record<string, unknown>) {
    for (const child of this.children) {
      if (child.name && child.name in values) give(child, values[child.name]);
    }
  }
}

/** The property that a value without a record goes to, by the first that a picture or text has. */
const mainProperties = ['dataSource', 'innerHTML', 'text', 'skin'];

/**
 * Shows a value in a node: a record sets properties, anything else is what the node is there to show. What the node
 * hasn't got is left out; a property that begins empty has to be declared with `= undefined` to be there.
 */
export function give(node: Node, value: unknown) {
  if (isRecord(value)) {
    for (const key in value) if (key in node) setProperty(node, key, value[key]);
    return;
  }
  const main = mainProperties.find((key) => key in node);
  if (main) setProperty(node, main, value);
}

function isRecord(value: unknown): value is Record<string, unknown> {
  return !!value && Object.getPrototypeOf(value) === Object.prototype;
}
