/** On an iPhone only films can fill the screen, and Safari has its own names for that. */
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
