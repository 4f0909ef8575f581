/*
 * Renders the top of a record's popup: a row with the employee and the notes, then the row of
 * tabs. The first row depends on two flags, whereas the tabs' row is rendered even without
 * categories. The notes come from `notesSlot`, which may have no loader, in which case nothing is
 * shown in their place.
 */
import { type ComponentProps, type ReactNode, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { onDemand } from '../../core/react/onDemand';
import { EmployeeLinks } from '../employeeLinks/EmployeeLinks';
import { ErrorBoundary } from '../messages/ErrorBoundary';
import { type NotesProps, notesSlot } from '../notes/notesSlot';
import { CrudPageCategories } from '../tabs/CrudPageCategories';

type CategoriesProps = ComponentProps<typeof CrudPageCategories>;

interface PopupCrudLayoutHeaderProps
  extends Pick<CategoriesProps, 'selectedCategoryId' | 'onCategoryChange'>,
    Pick<NotesProps, 'linksModel' | 'onChangeLinksModel'> {
  /** The tabs of the popup. */
  categories?: readonly { id: string | number; title: string }[];
  /**
   * May be left out, since the header falls back to an empty object. `id`, `photoHref` and
   * `profileUrl` are renamed or converted for `EmployeeLinks`; the other fields reach it under
   * their own names, so a field added here is passed on, too.
   */
  employeeQuickLinksData?: {
    /** The id of the employee's account. */
    id?: string | number;
    employeeId?: string;
    fullName?: string;
    ein?: string;
    photoHref?: string;
    /** Any address makes the employee's name a link to the profile, which is found by the account's id. */
    profileUrl?: string;
    isApplicantView?: boolean;
    nameAbbreviation?: string;
    children?: ReactNode;
  };
  /** The employee and the notes are shown only if this flag and `isRenderNotes` are both set. */
  isRenderEmployeeLinks?: boolean;
  isRenderNotes?: boolean;
  modifiers?: readonly string[];
}

/** The employee whom the popup is about, and the tabs. */
export function PopupCrudLayoutHeader({
  categories = [],
  selectedCategoryId,
  onCategoryChange,
  employeeQuickLinksData: { id, photoHref, profileUrl, ...person } = {},
  isRenderEmployeeLinks = false,
  isRenderNotes = false,
  linksModel,
  onChangeLinksModel,
  modifiers = [],
}: PopupCrudLayoutHeaderProps) {
  return (
    <div className={classNames('c-crud-layout-header', modifiers)}>
      {isRenderEmployeeLinks && isRenderNotes && (
        <div className="c-crud-layout-header__sub-header">
          <div className="c-crud-layout-header__sub-header-employee-links">
            <EmployeeLinks
              key={person.employeeId}
              {...person}
              accountId={id}
              photoUrl={photoHref}
              canViewProfile={Boolean(profileUrl)}
              isShowQuickLinks={false}
            />
          </div>
          <Notes linksModel={linksModel} onChangeLinksModel={onChangeLinksModel} />
        </div>
      )}
      <div className="c-crud-layout-header__sub-header-tabs">
        <CrudPageCategories
          selectedCategoryId={selectedCategoryId}
          onCategoryChange={onCategoryChange}
          isAvailableForSkipToNav={false}
          isCrudLayoutHeaderPopup
        >
          {categories.map((category) => (
            <CrudPageCategories.Category key={category.id} {...category} />
          ))}
        </CrudPageCategories>
      </div>
    </div>
  );
}

/**
 * Shows the notes button if a loader has been registered. An error while rendering it leaves an
 * empty span, so that the rest of the header stays usable.
 */
function Notes(props: NotesProps) {
  // The component is created once per mount, in the state's initializer. Creating it during each
  // render would give React a new component type every time, which would remount the button and
  // lose its state. A loader that is registered after the mount is therefore not noticed until the
  // header mounts again.
  const [Button] = useState(() => {
    const { load } = notesSlot;
    return load && onDemand(async () => (await load()).default);
  });
  if (!Button) return null;
  return (
    <div className="c-crud-layout-header__sub-header-notes">
      <ErrorBoundary renderError={() => <span />}>
        <Button {...props} isNotesReadOnly={false} />
      </ErrorBoundary>
    </div>
  );
}
