/** Sets the page's clock ahead of the machine's by the given ms, to match the service's time. */
export function movePageTime(ahead: number) {
  const { now } = Date;
  const getNow = () => now() + ahead;
  globalThis.Date = new Proxy(Date, {
    apply: () => new Date().toString(),
    construct: (target, args, newTarget) =>
      Reflect.construct(target, args.length ? args : [getNow()], newTarget),
    get: (target, name) => (name === 'now' ? getNow : Reflect.get(target, name)),
  });
  // Without a native `Temporal`, the client loads a polyfill, which reads the changed time from `Date`.
  if (!('Temporal' in globalThis)) return;
  const { Now, Instant } = Temporal;
  const getMoment = (zone = Now.timeZoneId()) =>
    Instant.fromEpochMilliseconds(getNow()).toZonedDateTimeISO(zone);
  Object.assign(Now, {
    instant: () => getMoment().toInstant(),
    zonedDateTimeISO: getMoment,
    plainDateTimeISO: (zone?: string) => getMoment(zone).toPlainDateTime(),
    plainDateISO: (zone?: string) => getMoment(zone).toPlainDate(),
    plainTimeISO: (zone?: string) => getMoment(zone).toPlainTime(),
  });
}
