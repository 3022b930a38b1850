/*
 * Builds a fixed list of clips afresh at each call, with file paths put together from numbers.
 */
import { Service } from '@angular/core';

/** A demonstration clip. Its counts are texts, as shown. */
export interface DemoClip {
  userName: string;
  likes: string;
  comments: string;
  url: string;
  userPic: string;
}

/** Clips that are built into the app. */
@Service()
export class DataService {
  getVideoList(): DemoClip[] {
    // Two entries share video 5, so a `url` does not identify an entry.
    return [
      clip('Zainab Malik', '344', '40', 1, 1),
      clip('Omar Siddiqui', '18.5k', '4323', 2, 2),
      clip('Lucía Fernández', '7.3k', '120', 3, 3),
      clip('Jonas Weber', '12k', '89', 4, 4),
      clip('Priya Nair', '10.8k', '4390', 5, 5),
      clip('Priya Nair', '1.2k', '289', 5, 5),
      clip('Priya Nair', '7.9k', '567', 6, 5),
    ];
  }
}

/**
 * Video and avatar are numbered apart, as one person can have several clips: 6 and 5 give
 * `clip-6.mp4` with `avatar-5.jpg`.
 */
function clip(userName: string, likes: string, comments: string, video: number, avatar: number): DemoClip {
  return {
    userName,
    likes,
    comments,
    url: `./assets/clips/clip-${video}.mp4`,
    userPic: `./assets/clips/avatar-${avatar}.jpg`,
  };
}
