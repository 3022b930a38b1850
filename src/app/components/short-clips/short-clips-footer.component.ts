import { Component } from '@angular/core';

/** Stands for the author of every clip, over its foot. */
@Component({
  selector: 'app-short-clips-footer',
  template: `
    <img alt="" src="./assets/clips/avatar-1.jpg" />
    <div>
      <h2>&#64;lumavo.clips</h2>
      <p>Lorem ipsum dolor simit dolor simit ipsuim Lorem ipsum dolor simit dolor simit ipsuim</p>
    </div>
  `,
  styles: `
    :host {
      position: absolute;
      right: 80px;
      bottom: calc(var(--space-4) + var(--ion-safe-area-bottom, 0px));
      left: var(--space-4);
      display: flex;
      gap: var(--space-3);
      align-items: center;
      text-shadow: var(--shadow-on-picture);
    }

    img {
      flex: none;
      width: 48px;
      border-radius: var(--radius-round);
      animation: turn 5s linear infinite;
    }

    @keyframes turn {
      to {
        transform: rotate(360deg);
      }
    }

    @media (prefers-reduced-motion: reduce) {
      img {
        animation: none;
      }
    }

    h2,
    p {
      overflow-wrap: anywhere;
    }

    h2 {
      font-size: var(--text-body);
      font-weight: 700;
    }

    p {
      font-size: var(--text-small);
    }
  `,
})
export class ShortClipsFooterComponent {}
