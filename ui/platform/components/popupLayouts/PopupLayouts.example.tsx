import { useState } from 'react';
import { StyledButton } from '../buttons/StyledButton';
import { TextInput } from '../formControls/inputs/TextInput';
import { PopupWrapper } from '../popups/PopupWrapper';
import { PopupCrudLayout } from './PopupCrudLayout';
import { TwoScrollLayout } from './TwoScrollLayout';

const CATEGORIES = ['Job', 'Pay', 'Working time'].map((title) => ({ id: title, title }));
const PERSON = {
  id: 1005,
  employeeId: 'HV-0005',
  fullName: 'Ioana Pătrașcu',
  nameAbbreviation: 'IP',
  profileUrl: 'profile',
};

export const PopupWithTabs = () => {
  const [category, setCategory] = useState<string | number>('Job');
  return (
    <div style={{ width: 'min(100%, 560px)', border: '1px solid var(--color-line)' }}>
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
    </div>
  );
};

const PEOPLE = Array.from({ length: 30 }, (_, index) => `Person ${index + 1}`);

export const TwoSides = ({ isOnlyMobileView = false }) => {
  const [chosen, choose] = useState<string>();
  return (
    <div style={{ height: 320, border: '1px solid var(--color-line)' }}>
      <TwoScrollLayout isOpened={Boolean(chosen)} isOnlyMobileView={isOnlyMobileView}>
        <TwoScrollLayout.Header>
          <TwoScrollLayout.Header.Bar>
            <StyledButton label="Back" disabled={!chosen} onClick={() => choose(undefined)} />
          </TwoScrollLayout.Header.Bar>
        </TwoScrollLayout.Header>
        <TwoScrollLayout.Body>
          <TwoScrollLayout.Body.LeftSide isDataLayout>
            {PEOPLE.map((name) => (
              <p key={name}>
                <StyledButton label={name} onClick={() => choose(name)} />
              </p>
            ))}
          </TwoScrollLayout.Body.LeftSide>
          <TwoScrollLayout.Body.RightSide
            renderButtons={() => <StyledButton primary label="Approve" />}
          >
            {PEOPLE.map((name) => (
              <p key={name}>
                {chosen} and {name}
              </p>
            ))}
          </TwoScrollLayout.Body.RightSide>
        </TwoScrollLayout.Body>
      </TwoScrollLayout>
    </div>
  );
};

export const OneSideAtATime = () => <TwoSides isOnlyMobileView />;
