/** Base class of all controls: displays data in its children and can be disabled. */

import { setProperty } from '../core/setProperty';
import { Node } from '../node/node';

export class Box extends Node {
  private data: any = undefined;
  private _disabled = false;
  private _gray = false;

  /** The data to display; list cells receive their entry here. */
  get dataSource(): any {
    return this.data;
  }
  set dataSource(data: unknown) {
    this.data = data;
    this.showData(data);
  }

  /** Greyed out and not clickable, without changing `gray` or `mouseEnabled`. */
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
   * Displays the data; cells override this. By default, each property of an object goes to the
   * child of that name: `{ labName: 'Ann', btnBuy: { label: 'Buy', disabled: true } }`.
   */
  protected showData(data: any) {
    if (typeof data === 'object' && data) this.fillChildren(data);
  }

  /** Displays each value in the child of that name. Names without a child are ignored. */
  protected fillChildren(values: Record<string, unknown>) {
    for (const child of this.children) {
      if (child.name && child.name in values) give(child, values[child.name]);
    }
  }
}

/** The property for plain values: the first of these that the node has. */
const mainProperties = ['dataSource', 'innerHTML', 'text', 'skin'];

/**
 * Displays a value in a node: objects set properties, other values the main one. Unknown properties
 * are ignored, so optional ones must be declared with `= undefined`.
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
