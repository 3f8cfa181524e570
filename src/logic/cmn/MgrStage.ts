/**
 * The layers of the stage, from the map at the bottom to alerts at the top. Every view belongs to
 * one of them.
 */

import { Box, type Node, stage } from '#engine';

/** From bottom to top. */
const ORDER = [
  'sky',
  'maploader',
  'map',
  'module',
  'main',
  'micro',
  'float',
  'preloader',
  'boot',
  'tips',
  'alert',
  'debugConsole',
] as const;

type LayerName = (typeof ORDER)[number];

export class MgrStage {
  private readonly layers = new Map<LayerName, Node>();
  private state = '';

  created() {
    for (const name of ORDER) this.layers.set(name, this.addLayer(name));
  }

  getSky = () => this.layers.get('sky')!;
  getMaploader = () => this.layers.get('maploader')!;
  getMap = () => this.layers.get('map')!;
  getModule = () => this.layers.get('module')!;
  getMain = () => this.layers.get('main')!;
  getMicro = () => this.layers.get('micro')!;
  getFloat = () => this.layers.get('float')!;
  getPreloader = () => this.layers.get('preloader')!;
  getBoot = () => this.layers.get('boot')!;
  getTips = () => this.layers.get('tips')!;
  getAlert = () => this.layers.get('alert')!;
  getDebug = () => this.layers.get('debugConsole')!;
  getStage = () => stage;

  /** Whether the login or the splash screen still covers the game. */
  get isCovered(): boolean {
    return this.getPreloader().children.length > 0;
  }

  getState() {
    return this.state;
  }
  setState(state: string) {
    this.state = state;
  }

  /** Sets the height in pixels to keep free at the top, for cameras and rounded corners. */
  updateSafeTop(height: number) {
    for (const layer of [
      this.getFloat(),
      this.getMain(),
      this.getTips(),
      this.getBoot(),
      this.getAlert(),
    ]) {
      layer.top = height;
    }
  }

  LockDis(node: Node) {
    node.mouseEnabled = false;
  }
  UnLockDis(node: Node) {
    node.mouseEnabled = true;
  }

  private addLayer(name: string): Node {
    const layer = stage.addChild(new Box());
    layer.name = name;
    layer.top = layer.bottom = layer.left = layer.right = 0;
    layer.mouseThrough = true;
    return layer;
  }
}
