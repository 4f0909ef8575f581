/*
 * Shows the page frame in its variants, each built from one shared `Page` that puts the same
 * actions in the header and the footer. `PageLayout` then picks the place by the window's width,
 * so an example looks different on a phone and on a desktop. The variants differ just in the props
 * they pass on.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyledButton } from '../buttons/StyledButton';
import { Tag } from '../display/Tag';
import { CrudPageCategories } from '../tabs/CrudPageCategories';
import { PageLayout } from './PageLayout';

const { Header, SubHeader, Content, Footer } = PageLayout;

const actions = {
  buttons: [
    // The last button to move into the menu when there is little room.
    <Header.HeaderActions.HeaderItem key="approve" weight={1}>
      <StyledButton label="Approve" primary />
    </Header.HeaderActions.HeaderItem>,
    <StyledButton key="send" label="Send back" />,
  ],
  collapsedChildren: <StyledButton label="Delete" iconClasses="icon-delete" />,
};

/** A page with actions. On phones, they are at its end, and in a bar at the lower edge if the site has one. */
const Page = ({
  title = 'Timesheet',
  subHeader,
  children,
  header,
  ...props
}: ComponentProps<typeof PageLayout> & {
  title?: string;
  subHeader?: ReactNode;
  /**
   * Spread after `title`, so a title in here wins over the one above.
   */
  header?: ComponentProps<typeof Header>;
}) => (
  <PageLayout {...props}>
    <Header title={title} {...header}>
      <Header.HeaderActions {...actions} />
    </Header>
    {subHeader && <SubHeader>{subHeader}</SubHeader>}
    <Content>{children ?? <p>38 of 40 hours are entered.</p>}</Content>
    <Footer>
      <Footer.FooterActions {...actions} />
    </Footer>
  </PageLayout>
);

const tabs = (
  <CrudPageCategories selectedCategoryId="week">
    <CrudPageCategories.Category id="week" title="Week" />
    <CrudPageCategories.Category id="month" title="Month" />
    <CrudPageCategories.Category id="year" title="Year" />
  </CrudPageCategories>
);

export const TitleAndActions = () => <Page />;

export const LongTitle = () => (
  <Page title="Corrections to the hours of all warehouses in the first half of the year" />
);

export const Person = () => (
  <Page
    header={{
      // The title stays "Timesheet" beside this content. On phones, custom content also keeps the
      // header in place when the menu shows the same title.
      renderCustomContent: () => (
        <>
          Ioana Pătrașcu <Tag label="On leave" modifiers="m-lime-lighter" />
        </>
      ),
    }}
  />
);

export const Tabs = () => <Page subHeader={tabs} />;

export const ThemedHeader = () => (
  <Page styling={PageLayout.STYLING.SVG_BACKGROUND} subHeader={tabs} />
);

/**
 * A dashboard counts as a wide page, so while it is mounted the root element of the document
 * carries a class for it.
 */
export const Dashboard = () => <Page appearance={PageLayout.APPEARANCE.DASHBOARD} />;

export const Gray = () => <Page styling={PageLayout.STYLING.GRAY} />;

export const Themed = () => <Page styling={PageLayout.STYLING.THEMED} />;

/**
 * Neither header nor footer is rendered here, so the actions do not appear at all.
 */
export const ContentOnly = () => <Page isDisplayContentOnly />;
