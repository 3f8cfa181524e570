/**
 * Runs the engine in Node: canvases come from a library, files from a folder, and tests advance the
 * frames.
 */

import './globals';
import { readFile } from 'node:fs/promises';
import { resolve } from 'node:path';
import { createCanvas, GlobalFonts, Image, loadImage } from '@napi-rs/canvas';
import { DOMAdapter } from 'pixi.js';
import { WebSocket } from 'ws';

/** Returns a file of the built assets, or of an absolute path. */
async function fetchFile(path: string): Promise<Response> {
  const file = resolve('build/world', path.replace(/\?.*/, ''));
  return readFile(file).then(
    (bytes) =>
      new Response(new Uint8Array(bytes), { headers: { 'content-length': `${bytes.length}` } }),
    () => new Response(null, { status: 404 }),
  );
}

Object.assign(globalThis, {
  WebSocket,
  createImageBitmap: async (file: Blob) =>
    Object.assign(await loadImage(Buffer.from(await file.arrayBuffer())), { close() {} }),
  FontFace: class {
    constructor(name: string, file: ArrayBuffer) {
      GlobalFonts.register(Buffer.from(file), name);
    }
    async load() {}
  },
});

// So that texts have the same size as in the browser.
GlobalFonts.registerFromPath('build/world/font/veltrin.ttf', 'veltrin');
// Draws the characters that others lack, also on machines without a Chinese font.
GlobalFonts.registerFromPath(
  'node_modules/@expo-google-fonts/noto-sans-sc/400Regular/NotoSansSC_400Regular.ttf',
  'sans-serif',
);

DOMAdapter.set({
  createCanvas: (width = 1, height = 1) => createCanvas(width, height) as never,
  createImage: () => new Image() as never,
  getCanvasRenderingContext2D: () => createCanvas(1, 1).getContext('2d').constructor as never,
  getWebGLRenderingContext: () => class {} as never,
  getNavigator: () => ({ userAgent: 'node', gpu: null }),
  getBaseUrl: () => 'http://localhost/',
  getFontFaceSet: () => null,
  fetch: (url, options) =>
    /^https?:/.test(String(url)) ? fetch(url, options) : fetchFile(String(url)),
  parseXML: () => {
    throw new Error('no XML in headless runs');
  },
});
