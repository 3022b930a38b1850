/*
 * Paints a simple moving scene on a canvas behind the page. Starting fits the canvas to the window
 * and draws the first frame; each drawn frame requests the next, until stopping cancels the
 * pending one. Flipping changes a flag that the next frame reads.
 */
import { base64Of } from './scale-picture';

/** A moving picture behind the page, which shows where the page is transparent. */
export class SimulatedCamera {
  private readonly canvas = document.createElement('canvas');
  private isFront = true;
  private frame = 0;

  start(isFront: boolean): void {
    this.canvas.width = window.innerWidth;
    this.canvas.height = window.innerHeight;
    this.canvas.style.cssText = 'position: fixed; inset: 0; z-index: -1;';
    document.body.append(this.canvas);
    this.isFront = isFront;
    // Drawn at once instead of in the next animation frame, so that a picture taken right after
    // the start isn't blank.
    this.draw(0);
  }

  stop(): void {
    cancelAnimationFrame(this.frame);
    this.canvas.remove();
  }

  flip(): void {
    this.isFront = !this.isFront;
  }

  picture(): string {
    return base64Of(this.canvas.toDataURL('image/png'));
  }

  /** The front camera shows a person in front of a wall, the rear camera a sun over the sea. */
  private readonly draw = (milliseconds: number): void => {
    const { width, height } = this.canvas;
    // Swings between -20 and 20 pixels; the horizon of the sea takes a quarter of it, at most 5.
    const sway = Math.sin(milliseconds / 800) * 20;
    const drawing = this.canvas.getContext('2d');
    if (!drawing) return;
    const fill = (colour: string, shape: () => void): void => {
      drawing.fillStyle = colour;
      drawing.beginPath();
      shape();
      drawing.fill();
    };
    const middle = width / 2 + sway;
    fill(this.isFront ? '#d7ccc8' : '#90caf9', () => drawing.rect(0, 0, width, height));
    if (this.isFront) {
      // The end angle of 7 exceeds a full turn (2π, about 6.28), so the outline closes.
      fill('#c62828', () => drawing.ellipse(middle, height * 0.85, width * 0.4, height * 0.25, 0, 0, 7));
      fill('#8d5a3b', () => drawing.ellipse(middle, height * 0.45, width * 0.2, width * 0.26, 0, 0, 7));
    } else {
      fill('#ffd54f', () => drawing.arc(middle, height * 0.4, width * 0.15, 0, 7));
      fill('#1565c0', () => drawing.rect(0, height * 0.6 + sway / 4, width, height));
    }
    this.frame = requestAnimationFrame(this.draw);
  };
}
