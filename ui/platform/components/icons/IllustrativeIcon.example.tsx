/*
 * Shows the illustrations at several widths, with status modifiers and on a dark surface. The
 * lists come from `IllustrativeIcon.NAMES`, so new names appear by themselves, and `sized` passes
 * the width down as a CSS variable.
 */
import { DarkBackgroundThemingComp } from '../theming/themeSurfaces';
import { IllustrativeIcon } from './IllustrativeIcon';
import { SmallLocation } from './illustrations/SmallLocation';
import { SmallLocationPerson } from './illustrations/SmallLocationPerson';
import { SmallPayroll } from './illustrations/SmallPayroll';

const { NAMES } = IllustrativeIcon;
const names = Object.values(NAMES);
/**
 * A handful is enough to compare the statuses, which repeat the row once for each modifier.
 */
const few = [NAMES.EMPTY, NAMES.ENVELOPE, NAMES.SPREAD_SHEET_CLOCK, NAMES.TEAM, NAMES.GIFT];

/** Lays out illustrations in rows. On a phone, two large ones fit side by side. */
const sized = (size: number, gap: number) => ({
  '--illustration-size': `min(${size}px, 36vw)`,
  display: 'flex',
  flexWrap: 'wrap',
  gap,
});
const tile = { display: 'grid', justifyItems: 'center', gap: 4 } as const;
const darkSurface = { padding: 24, borderRadius: 10, background: 'var(--color-brand-pressed)' };

/**
 * On a phone 360px wide, 36vw is about 130px, so two drawings and the gap of 24px take about
 * 283px.
 */
export const Large = () => (
  <div style={sized(160, 24)}>
    {names.map((name) => (
      <div key={name} style={tile}>
        <IllustrativeIcon iconName={name} />
        {name}
      </div>
    ))}
  </div>
);

/**
 * The limit of 36vw matters only below a width of about 133px, so these stay at 48px in practice.
 */
export const Small = () => (
  <div style={sized(48, 16)}>
    {names.map((name) => (
      <IllustrativeIcon key={name} iconName={name} />
    ))}
  </div>
);

export const Statuses = () =>
  ['', 'm-gray', 'm-done-status', 'm-warning-status', 'm-error-status'].map((modifier) => (
    <div key={modifier} style={{ ...sized(96, 16), marginBottom: 16 }}>
      {few.map((name) => (
        <IllustrativeIcon key={name} iconName={name} modifiers={modifier} />
      ))}
    </div>
  ));

/**
 * The wrapper supplies the modifiers that the icons add to their classes; the inner element paints
 * the background.
 */
export const OnDarkSurfaces = () => (
  <DarkBackgroundThemingComp>
    <div style={{ ...sized(96, 16), ...darkSurface }}>
      {names.map((name) => (
        <IllustrativeIcon key={name} iconName={name} />
      ))}
    </div>
  </DarkBackgroundThemingComp>
);

/**
 * These drawings are components of their own and take a width directly. The list is fixed, so the
 * index can serve as the key.
 */
export const SmallDrawings = () => (
  <div style={sized(40, 16)}>
    {[SmallLocation, SmallLocationPerson, SmallPayroll].map((Drawing, index) => (
      <Drawing key={index} width="40" />
    ))}
  </div>
);
