/*
 * Shows header pills in different widths and with different titles. The responsive stories share
 * one list of variants, while the last story renders single pills directly.
 */
import type { ReactNode } from 'react';
import { Button } from '../buttons/Button';
import { HeadPillComponent } from './HeadPillComponent';
import { HeadPillTitleComp } from './HeadPillTitleComp';
import { ResponsiveHeadPill } from './ResponsiveHeadPill';
import { ResponsiveHeadPillWithObjectScroller } from './ResponsiveHeadPillWithObjectScroller';

/**
 * Keeps a name and its value on one line, so a fact can't wrap to fit a narrow pill.
 */
const Fact = ({ name, children }: { name: string; children: ReactNode }) => (
  <span style={{ whiteSpace: 'nowrap' }}>
    {name} <b>{children}</b>
  </span>
);
const period = <Fact name="Pay period">June 16 to 30</Fact>;
const hours = <Fact name="Worked">78:30</Fact>;
const overtime = <Fact name="Overtime">2:15</Fact>;
const status = <Fact name="Status">Open</Fact>;

/**
 * The variants go from the most content to the least: four segments, then two, then a single one
 * without a title.
 */
const forms = [
  { title: <HeadPillTitleComp title="Timesheet" />, segments: [period, hours, overtime, status] },
  { title: <HeadPillTitleComp title="Timesheet" />, segments: [period, hours] },
  { isCompact: true, segments: [<b key="hours">78:30</b>] },
];

export const AsWideAsThereIsRoom = () => (
  <div>
    <ResponsiveHeadPill config={forms} />
  </div>
);

/**
 * `minmax(0, 1fr)` lets the grid column become narrower than its content; a plain `1fr` would grow
 * with a wide pill.
 */
export const InNarrowPlaces = () => (
  <div style={{ display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)', gap: 16 }}>
    {[400, 240].map((width) => (
      <div key={width} style={{ width, maxWidth: '100%' }}>
        <ResponsiveHeadPill config={forms} />
      </div>
    ))}
  </div>
);

export const WithNeighbours = () => (
  <div>
    <ResponsiveHeadPillWithObjectScroller config={forms} isObjectScrollerAlwaysVisible />
  </div>
);

/**
 * The null segment is skipped. Settings go by position: in the second pill the hours fill the free
 * width, and the button doesn't shrink.
 */
export const Titles = () => (
  <div style={{ display: 'grid', gap: 16 }}>
    <HeadPillComponent
      title={<HeadPillTitleComp title="Balance" infoIconTooltip="As of last night" />}
      segments={[overtime, null, status]}
    />
    <HeadPillComponent
      isCompact
      title={
        <HeadPillTitleComp
          title="Zoë Ibáñez"
          iconTitle="About Zoë Ibáñez"
          onInfoIconClick={() => {}}
        />
      }
      segments={[hours, <Button key="approve" label="Approve" noPresetStyles />]}
      segmentsConfig={[{ isFullArea: true }, { isNoShrink: true }]}
    />
  </div>
);
