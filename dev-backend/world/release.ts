import { media } from './media.ts';

/** The published release, which scripts can change. */
export const release = {
  version: 121,
  detail: {
    message: 'A new Lumavo is here: smoother live sessions and a faster checkout.',
    image: media('adverts/banner-tech-week.jpg'),
    isSkipable: true,
  },
};
