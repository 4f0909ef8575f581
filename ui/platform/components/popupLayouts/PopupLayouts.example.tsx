/*
 * Shows the popup layouts with sample data, each inside a bordered frame with a light background.
 * One example puts the tabbed layout into a popup and keeps the selected tab in state. The other
 * has a list beside a long text, where the chosen person decides whether the layout counts as
 * opened.
 */
import { type ReactNode, useState } from 'react';
import { StyledButton } from '../buttons/StyledButton';
import { TextInput } from '../formControls/inputs/TextInput';
import { ActionsList } from '../popovers/menus/ActionsList';
import { PopupWrapper } from '../popups/PopupWrapper';
import { LightBackgroundThemingComp } from '../theming/themeSurfaces';
import { PopupCrudLayout } from './PopupCrudLayout';
import { TwoScrollLayout } from './TwoScrollLayout';

/**
 * The title serves as the id as well, so 'Job' becomes `{ id: 'Job', title: 'Job' }`, and the
 * initial state below has to match one of these titles.
 */
const CATEGORIES = ['Job', 'Pay', 'Working time'].map((title) => ({ id: title, title }));
const PERSON = {
  id: 1005,
  employeeId: 'HV-0005',
  fullName: 'Ioana Pătrașcu',
  nameAbbreviation: 'IP',
  profileUrl: 'profile',
};

/**
 * Everything except the children goes into the style, where React reads a plain number as pixels:
 * a height of 320 becomes 320px.
 */
const Frame = ({ children, ...size }: { width?: string; height?: number; children: ReactNode }) => (
  <div
    style={{
      ...size,
      border: '1px solid var(--color-line)',
      background: 'var(--color-surface)',
      color: 'var(--color-ink)',
      '--focus-ring': 'var(--on-light-focus-ring)',
    }}
  >
    <LightBackgroundThemingComp>{children}</LightBackgroundThemingComp>
  </div>
);

export const PopupWithTabs = () => {
  // Typed as string or number because the header accepts both kinds of id; hence the conversion
  // with `String` for the field's label.
  const [category, setCategory] = useState<string | number>('Job');
  return (
    <Frame width="min(100%, 560px)">
      <PopupWrapper>
        <PopupWrapper.Header title="Change of job" />
        <PopupWrapper.Body>
          <PopupCrudLayout>
            <PopupCrudLayout.Header
              categories={CATEGORIES}
              selectedCategoryId={category}
              onCategoryChange={setCategory}
              employeeQuickLinksData={PERSON}
              isRenderEmployeeLinks
              isRenderNotes
            />
            <PopupCrudLayout.Content>
              <TextInput label={String(category)} value="" />
            </PopupCrudLayout.Content>
          </PopupCrudLayout>
        </PopupWrapper.Body>
        <PopupWrapper.Footer>
          <StyledButton primary label="Save" />
        </PopupWrapper.Footer>
      </PopupWrapper>
    </Frame>
  );
};

/**
 * Gives 'Person 1' to 'Person 30'. In a frame 320px high, 30 rows would have less than 11px each,
 * so both sides have more content than fits.
 */
const PEOPLE = Array.from({ length: 30 }, (_, index) => `Person ${index + 1}`);

export const TwoSides = ({ isOnlyMobileView = false }) => {
  // Undefined means that nobody is chosen: `isOpened` is then false, Back is disabled and the text
  // says 'Nobody'. Choosing 'Person 3' opens the layout, and Back returns to undefined.
  const [chosen, choose] = useState<string>();
  return (
    <Frame height={320}>
      <TwoScrollLayout isOpened={Boolean(chosen)} isOnlyMobileView={isOnlyMobileView}>
        <TwoScrollLayout.Header>
          <TwoScrollLayout.Header.Bar>
            <StyledButton label="Back" disabled={!chosen} onClick={() => choose(undefined)} />
          </TwoScrollLayout.Header.Bar>
        </TwoScrollLayout.Header>
        <TwoScrollLayout.Body>
          <TwoScrollLayout.Body.LeftSide isDataLayout>
            <ActionsList>
              {PEOPLE.map((name) => (
                <StyledButton key={name} label={name} onClick={() => choose(name)} />
              ))}
            </ActionsList>
          </TwoScrollLayout.Body.LeftSide>
          <TwoScrollLayout.Body.RightSide
            renderButtons={() => <StyledButton primary label="Approve" />}
          >
            <div style={{ padding: 16 }}>
              {PEOPLE.map((name) => (
                <p key={name}>
                  {chosen ?? 'Nobody'} and {name}
                </p>
              ))}
            </div>
          </TwoScrollLayout.Body.RightSide>
        </TwoScrollLayout.Body>
      </TwoScrollLayout>
    </Frame>
  );
};

/**
 * The same example with `isOnlyMobileView` set, which `TwoSides` hands on to the layout unchanged.
 */
export const OneSideOnly = () => <TwoSides isOnlyMobileView />;
