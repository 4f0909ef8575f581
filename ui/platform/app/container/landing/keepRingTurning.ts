/** Continues the animation of the loading ring of "phone.html", so that the ring doesn't jump. */
export function keepRingTurning(app: HTMLElement) {
  const turning = app.querySelector('.start-screen__ring')?.getAnimations()[0]?.currentTime;
  app.style.setProperty('--loading-since', `-${turning ?? 0}ms`);
}
