/** Everything that the game may use of the engine. */

export { Clock, combatTimer, mainTimer } from './core/clock';
export { create } from './core/create';
export { Ease } from './core/ease';
export { Emitter } from './core/emitter';
export { onError, reportError } from './core/errors';
export { Handler, handler } from './core/handler';
export { receive } from './core/inbox';
export { Pool } from './core/pool';
export { shake, Tween, type TweenOptions } from './core/tween';
export { Image } from './image/image';
export type { DragOptions } from './input/nodeDrag';
export type { KeyInput } from './input/page';
export { Pointer } from './input/pointer';
export { click, type PointerInput } from './input/pointerInput';
export type { Atlas } from './load/atlas';
export type { Resources } from './load/kinds';
export { type LoadInfo, type LoadOptions, loader } from './load/loader';
export type { Picture } from './load/picture';
export { FrameAnimation } from './motion/frameAnimation';
export { Skeleton } from './motion/skeleton';
export { SkeletonTemplate } from './motion/template';
export type { Point, Rect } from './node/matrix';
export { Node, type NodeEvents } from './node/node';
export { type Stage, type StageOptions, stage } from './node/stage';
export { Label } from './text/label';
