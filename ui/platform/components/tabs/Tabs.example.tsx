/*
 * Renders CrudPageCategories in several settings, such as grouped tabs or a box of 190 px. Each
 * example goes through RecordPage, which plays the part of the page: it holds the chosen id in
 * state and passes it back as selectedCategoryId, so that a click really switches tabs. All but
 * Groups share the ten German titles.
 */
import { type ReactNode, useState } from 'react';
import { IconButton } from '../buttons/IconButton';
import { StyledButton } from '../buttons/StyledButton';
import type { MenuItem } from '../popovers/menus/menuLevels';
import { CrudPageCategories } from './CrudPageCategories';
import { PAGE_LAYOUT_CONSTANTS } from './pageLayoutConstants';
import type { CategoryId } from './parseCategories';

const { Category, CategoryGroup } = CrudPageCategories;
const { WORKSPACE } = PAGE_LAYOUT_CONSTANTS.APPEARANCE;

const GERMAN_TABS = [
  'Übersicht',
  'Persönliche Angaben',
  'Beschäftigung',
  'Vergütung und Zuschläge',
  'Stundenplan',
  'Abwesenheiten',
  'Bankverbindungen',
  'Steuern und Versicherung',
  'Dokumente',
  'Änderungsverlauf',
];
/**
 * Ids are positions, 0 to 9 for the German titles, so 3 is Vergütung und Zuschläge. Titles serve
 * as keys and must differ.
 */
const renderTabs = (titles: readonly string[]) =>
  titles.map((title, index) => <Category key={title} id={index} title={title} />);

interface RecordPageProps {
  children: ReactNode;
  first?: CategoryId;
  isDropdownView?: boolean;
  onEditTabs?: () => void;
  categoryIconButtons?: ReactNode;
  gearIconMenuItems?: readonly MenuItem[];
}

/**
 * The default 0 fits the ids from renderTabs; children with other ids, as in Groups, need a value
 * that matches one of them. It only sets the initial state, so a later change of the prop has no
 * effect.
 */
const RecordPage = ({ first = 0, ...props }: RecordPageProps) => {
  const [chosen, setChosen] = useState(first);
  return (
    <CrudPageCategories
      {...props}
      // The workspace look suits both light and dark backgrounds.
      appearance={WORKSPACE}
      selectedCategoryId={chosen}
      onCategoryChange={setChosen}
    />
  );
};

/**
 * The empty handler replaces the default from getEditHandler, so onEdit is set but leads nowhere.
 */
export const TenTabs = () => (
  <RecordPage onEditTabs={() => {}}>{renderTabs(GERMAN_TABS)}</RecordPage>
);

export const LastOneChosen = () => <RecordPage first={9}>{renderTabs(GERMAN_TABS)}</RecordPage>;

export const Groups = () => (
  <RecordPage
    first="pay"
    gearIconMenuItems={[
      {
        component: StyledButton,
        props: { key: 'reset', label: 'Reset tabs', noPresetStyles: true },
      },
    ]}
    onEditTabs={() => {}}
  >
    <CategoryGroup id="person">
      <Category id="overview" title="Overview" />
      <Category id="contacts" title="Contacts" />
    </CategoryGroup>
    <CategoryGroup id="work">
      <Category id="job" title="Job" />
      <Category id="pay" title="Pay" />
      <Category id="schedule" title="Schedule" />
    </CategoryGroup>
    <CategoryGroup id="files">
      <Category id="documents" title="Documents" />
    </CategoryGroup>
  </RecordPage>
);

export const InPopover = () => (
  <RecordPage
    isDropdownView
    first={3}
    onEditTabs={() => {}}
    categoryIconButtons={<IconButton iconName="icon-print" ariaLabel="Print" />}
  >
    {renderTabs(GERMAN_TABS)}
  </RecordPage>
);

export const Narrow = () => (
  <div style={{ width: 190 }}>
    <RecordPage first={3}>{renderTabs(GERMAN_TABS)}</RecordPage>
  </div>
);
