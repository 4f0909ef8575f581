/** The ring of the app's first page goes on where that of "phone.html" stands. */
export function keepRingTurning(app: HTMLElement) {
  const turning = app.querySelector('.start-screen__ring')?.getAnimations()[0]?.currentTime;
  app.style.setProperty('--loading-since', `-${turning ?? 0}ms`);
}
