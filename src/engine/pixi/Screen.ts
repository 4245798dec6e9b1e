import { CanvasSource, type RenderGroup, Texture, Ticker, WebGLRenderer } from 'pixi.js';
import 'pixi.js/filters'; // masks of pictures are filters
import type { Node } from '../node/Node';
import { stage } from '../node/Stage';
import { views } from '../node/View';
import { windowSize } from '../node/windowSize';
import { wholeFrame } from '../parts/Frame';
import { atlas, type Face } from '../parts/font';
import { MultBatch2D } from '../parts/MultBatch2D';
import { standIn } from '../parts/missing';
import { renderTextures } from '../parts/RenderTexture';
import { prepareShader } from './EngineBatcher';
import { GlyphAtlas } from './GlyphAtlas';
import { drawMaskedDot } from './maskedDot';
import { moves, NodeView, rebuild } from './NodeView';
import { withOneContext } from './oneContext';
import { PictureSource } from './PictureSource';
import { PieceSource } from './PieceSource';
import { SharedPage } from './SharedPage';

/** So many new letters come with a screen that opens. It waits for them, or it would flicker. Fewer may come a little late. */
const SCREENFUL = 20;
const LONGEST_HOLD_MS = 150;
/** A full window waits for its words, and for pictures less: else the player would wonder whether his tap was heard. */
const ARRIVAL_MS = { letters: 200, pictures: 80, shownOnce: 1000 } as const;

/** Draws the stage into a canvas of the page, and brings its touches. It has to be opened before the first node is made. */
export class Screen {
  /** The canvas lost its picture: by another size, or because the browser had lost the graphics card. */
  private isBlank = true;
  /** Whether the present batches hold many textures each. */
  private hasManyTextures = MultBatch2D.enable;
  private hasNewLetters = false;
  /** Since when frames aren't drawn because their letters or pictures are still missing, or 0. */
  private heldSince = 0;
  /** The element around the canvas, if it has another size now. */
  private resized: HTMLElement | null = null;
  /** While a loading screen is open. */
  private maskedDot: Node | null = null;

  private constructor(
    readonly renderer: WebGLRenderer,
    private readonly letters: GlyphAtlas,
  ) {
    atlas.glyph = letters.glyph;
    renderer.runners.prerender!.add(moves);
    const blank = (): void => {
      this.isBlank = true;
    };
    renderer.on('resize', blank);
    this.canvas.addEventListener('webglcontextrestored', () => {
      renderer.resetState(); // Pixi would take its textures from the 17th on for bound
      blank();
    });
  }

  /** For the fonts see `GlyphAtlas`. */
  static async open(
    fonts: Readonly<Record<Face, string>>,
    resolution = devicePixelRatio,
    loadRare: (() => Promise<unknown>) | null = null,
  ): Promise<Screen> {
    Ticker.shared.stop(); // the game has its own clock
    Ticker.system.stop();
    const renderer = new WebGLRenderer();
    const canvas = document.createElement('canvas');
    const { width, height } = windowSize;
    // Another size later would have the graphics card begin anew.
    Object.assign(canvas, { width: width * resolution, height: height * resolution });
    const options = {
      canvas,
      width,
      height,
      resolution,
      autoDensity: true,
      backgroundColor: 0x0a0d15,
      skipExtensionImports: true, // Pixi's touches, keys and page elements: the engine has its own
    };
    await withOneContext(canvas, () => renderer.init(options));
    prepareShader(renderer);
    views.create = (node) => new NodeView(node);
    views.drawing = true;
    PieceSource.register(renderer);
    PictureSource.register(renderer);
    renderTextures.create = (width, height) => SharedPage.open(renderer, width, height);
    stage.root.view = views.create(stage.root);
    standIn.frame = drawStandIn();
    return new Screen(renderer, new GlyphAtlas(fonts, loadRare));
  }

  get canvas(): HTMLCanvasElement {
    return this.renderer.canvas as HTMLCanvasElement;
  }

  /** Fills an element of the page. See `fit` for changes of its size. */
  fill(element: HTMLElement): void {
    element.append(this.canvas);
    new ResizeObserver(() => {
      this.resized = element;
    }).observe(element);
    this.resized = element;
    this.fit();
  }

  /** Before each frame: a canvas is empty after a change of size, and the page would show it so until the next one. */
  fit(): void {
    if (!this.resized) return;
    const { clientWidth, clientHeight } = this.resized;
    this.resized = null;
    windowSize.fit(clientWidth, clientHeight, readNotch());
    const { width, height, scale } = windowSize;
    this.renderer.resize(width, height, devicePixelRatio * scale);
    Object.assign(this.canvas.style, { width: `${clientWidth}px`, height: `${clientHeight}px` });
  }

  /** Does nothing if nothing changed since the last frame: the canvas keeps its picture. */
  draw(): boolean {
    const view = stage.root.view as NodeView;
    if (view.y !== windowSize.height) view.y = windowSize.height;
    if (this.hasManyTextures !== MultBatch2D.enable) {
      this.hasManyTextures = MultBatch2D.enable;
      rebuild(view.renderGroup);
    }
    if (this.letters.flush()) this.hasNewLetters = true;
    if (!this.isBlank && !this.hasNewLetters && !moves.any && !hasChanged(view.renderGroup)) return false;
    if (this.isHeld()) return false;
    if (stage.isShownOnce) this.heldSince = 0;
    stage.arriving.clear();
    stage.isShownOnce = false;
    this.isBlank = this.hasNewLetters = false;
    this.renderer.render(view);
    if (stage.isLoading) this.maskedDot ??= drawMaskedDot();
    else {
      this.maskedDot?.destroy();
      this.maskedDot = null;
    }
    forgetEnded(view.renderGroup);
    return true;
  }

  /** Parts of what is new on the screen are missing, and worth waiting for. */
  private isHeld(): boolean {
    const { arriving, isShownOnce } = stage;
    const lacksLetters = this.letters.awaited >= (this.heldSince || arriving.size ? 1 : SCREENFUL);
    if (!lacksLetters && ![...arriving].some(isPending)) {
      this.heldSince = 0;
      return false;
    }
    const now = performance.now();
    this.heldSince ||= now;
    const { letters, pictures, shownOnce } = ARRIVAL_MS;
    const longest = !arriving.size ? LONGEST_HOLD_MS : isShownOnce ? shownOnce : lacksLetters ? letters : pictures;
    return now - this.heldSince < longest && !this.isBlank;
  }

  /** Window pixels count from the lower left corner, in the design's size. */
  listen(): void {
    const { canvas } = this;
    canvas.style.touchAction = 'none';
    const kinds = { pointerdown: 'start', pointermove: 'move', pointerup: 'end', pointercancel: 'cancel' } as const;
    for (const [name, kind] of Object.entries(kinds)) {
      canvas.addEventListener(name, (event) => {
        const { clientX, clientY, pointerId } = event as PointerEvent;
        const { left, bottom, width } = canvas.getBoundingClientRect();
        const scale = windowSize.width / width;
        if (kind === 'start' && stage.arriving.size && this.heldSince) return; // nobody means what he doesn't see yet
        if (kind === 'start') canvas.setPointerCapture(pointerId);
        // In the middle of the pixel: the edge of the first row is no longer the game's.
        stage.touches.send(kind, pointerId, (clientX - left + 0.5) * scale, (bottom - clientY - 0.5) * scale);
      });
    }
    canvas.addEventListener('contextmenu', (event) => event.preventDefault());
  }
}

function isPending({ activeInHierarchy, components, children }: Node): boolean {
  return activeInHierarchy && (components.some((one) => one.isPending) || children.some(isPending));
}

/** Asks Pixi's own notes, without leaving garbage: this runs in every idle frame. */
function hasChanged(group: RenderGroup): boolean {
  if (group.structureDidChange || group.childrenRenderablesToUpdate.index > 0) return true;
  for (const depth in group.childrenToUpdate) if (group.childrenToUpdate[depth]!.index > 0) return true;
  return group.renderGroupChildren.some(hasChanged);
}

/** Behind what it draws, Pixi keeps steps of longer frames, and so whole screens that were closed long ago. */
function forgetEnded({ instructionSet, renderGroupChildren }: RenderGroup): void {
  instructionSet.instructions.length = instructionSet.instructionSize;
  renderGroupChildren.forEach(forgetEnded);
}

/** The page's style passes the borders on that the system reports: see `index.html`. */
function readNotch(): { left: number; right: number; top: number; bottom: number } {
  const style = getComputedStyle(document.documentElement);
  const read = (side: string): number => Number.parseFloat(style.getPropertyValue(`--safe-${side}`)) || 0;
  return { left: read('left'), right: read('right'), top: read('top'), bottom: read('bottom') };
}

/** A crossed box, for pictures that exist nowhere. */
function drawStandIn() {
  const canvas = Object.assign(document.createElement('canvas'), { width: 64, height: 64 });
  const brush = canvas.getContext('2d')!;
  brush.fillStyle = '#2a3350';
  brush.fillRect(0, 0, 64, 64);
  brush.strokeStyle = '#ff5ad2';
  brush.lineWidth = 3;
  brush.strokeRect(2, 2, 60, 60);
  brush.moveTo(2, 2);
  brush.lineTo(62, 62);
  brush.moveTo(62, 2);
  brush.lineTo(2, 62);
  brush.stroke();
  return wholeFrame(new Texture({ source: new CanvasSource({ resource: canvas }) }), 64, 64);
}
