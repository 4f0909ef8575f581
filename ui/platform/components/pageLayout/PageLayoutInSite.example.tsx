/*
 * Shows a page with a wide table inside an imitation of the site's frame, so that the page and its
 * footer find the elements they depend on. `Site` first draws the empty frame, then starts the
 * scroll handling in an effect, and draws the page only after that. The table's 24 day columns
 * give the footer's scrollbar something to scroll.
 */
import { type CSSProperties, type ReactNode, useEffect, useState } from 'react';
import { LayoutScrollControllerClass } from '../../app/shell/layout/LayoutScrollController';
import { toggleDesktopScrollingClass } from '../../core/scrolling/desktopScrollUtils';
import { StyledButton } from '../buttons/StyledButton';
import { Table } from '../table/Table';
import { PageLayout } from './PageLayout';

const { Header, MiniSubHeader, Content, Footer } = PageLayout;

const days = Array.from({ length: 24 }, (_, index) => `June ${index + 1}`);
/**
 * The `name` of a day's column is also the key of its value in a person's row, so both are built
 * from `days`.
 */
const columns = [
  { name: 'name', label: 'Name', isSortable: true },
  ...days.map((day) => ({ name: day, label: day, isWidthByContent: true })),
];
/**
 * Times run from 6:00 to 9:00. For index 2 and place 3, 5 % 4 is 1, which gives 7:00.
 */
const people = Array.from({ length: 40 }, (_, index) => ({
  id: index,
  name: `Person ${index + 1}`,
  ...Object.fromEntries(days.map((day, place) => [day, `${6 + ((index + place) % 4)}:00`])),
}));

/**
 * Puts the page and its footer into the same grid cell, so that the footer lies over the page's
 * lower edge.
 */
const layer: CSSProperties = { gridArea: '1 / 1', minWidth: 0 };

/** The elements that the service's site has around its pages, inside a box. */
function Site({ children }: { children: ReactNode }) {
  // The footer looks up its place in the document once, on its first render. If the page were
  // drawn together with the frame, that element wouldn't be there yet.
  const [isStarted, setIsStarted] = useState(false);
  useEffect(() => {
    toggleDesktopScrollingClass(true);
    new LayoutScrollControllerClass().start();
    setIsStarted(true);
    return () => toggleDesktopScrollingClass(false);
  }, []);
  return (
    <div id="_layout" style={{ position: 'relative', height: 560, overflow: 'hidden auto' }}>
      <div id="_header" />
      <div
        style={{ display: 'grid', gridTemplateColumns: 'minmax(0, 1fr)', overflow: 'visible clip' }}
      >
        <div id="_feature" style={layer}>
          {isStarted && children}
        </div>
        <div id="_page-footer" style={{ ...layer, alignSelf: 'end' }} />
      </div>
    </div>
  );
}

/** A page with a wide table, which the user scrolls by a scrollbar at the lower edge of the page. */
export const WideTable = () => (
  <Site>
    <PageLayout isDesktopHScrollSyncWithFooter>
      <Header title="Hours in June" isDisplayBackButton={false} />
      <MiniSubHeader>Hours in June</MiniSubHeader>
      <Content>
        <Table columns={columns} data={people} rowKey="id" />
      </Content>
      <Footer>
        <Footer.ExtraRow mode="desktop">
          All hours are approved but those of June 24.
        </Footer.ExtraRow>
        <Footer.FooterActions buttons={<StyledButton label="Approve all" primary />} />
      </Footer>
    </PageLayout>
  </Site>
);
