/** An iPhone shows only films in full screen, and tells by names of its own. */
type IPhoneFilm = HTMLVideoElement & { webkitDisplayingFullscreen?: boolean; webkitExitFullscreen?: () => void };

/** Answers whether anything filled the screen. */
export function endFullScreen(): boolean {
  if (document.fullscreenElement) {
    void document.exitFullscreen();
    return true;
  }
  const films = [...document.querySelectorAll<IPhoneFilm>('video')];
  const film = films.find(({ webkitDisplayingFullscreen }) => webkitDisplayingFullscreen);
  film?.webkitExitFullscreen?.();
  return !!film;
}
