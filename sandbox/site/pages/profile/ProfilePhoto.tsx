/*
 * Draws the photo as a button with the job beside it, and fetches the code of the photo editor
 * when the photo is clicked. The loaded component is kept in state: while it is set, the editor is
 * mounted and thereby open, and closing it clears the state. PhotoEditor is imported above as a
 * type alone, which keeps its code out of this module.
 */
import { localize } from '@tovu/i18n';
import { type ComponentProps, type ComponentType, type ReactNode, useState } from 'react';
import { UserPictureButton } from '../../../../ui/platform/components/people/UserPictureButton';
import { loadPart } from '../../../../ui/platform/runtime/loaders/loadPart';
import type { Person } from '../../data/people';
import { siteService } from '../../data/siteService';
import { useSaving } from '../../parts/useSaving';
import type { PhotoEditor } from './PhotoEditor';
import '../../../../ui/platform/core/http/texts';
import './ProfilePhoto.css';
import './texts';

type Editor = ComponentType<ComponentProps<typeof PhotoEditor>>;

interface ProfilePhotoProps {
  person: Person;
  /** Shown at the end of the line with the photo and the job. */
  children?: ReactNode;
}

/** The user's photo and job. Clicking the photo opens its editor. */
export function ProfilePhoto({ person, children }: ProfilePhotoProps) {
  const { account_id: accountId, first_name, last_name, _links } = person;
  const [Editor, setEditor] = useState<Editor>();
  const [isOpening, open] = useSaving(async () => {
    // If the code can't be loaded, the error gives way to a refusal with the general text for
    // server errors.
    const part = await loadPart(import('./PhotoEditor')).catch(() =>
      siteService.refuse(localize('core.serverError')),
    );
    // React calls a function that is passed to a state setter. The arrow function makes it store
    // the component, where passing PhotoEditor directly would run it with the old state as its
    // props.
    setEditor(() => part.PhotoEditor);
  });
  return (
    <div className="site-profile-photo" aria-busy={isOpening}>
      <UserPictureButton
        accountId={accountId}
        first_name={first_name}
        last_name={last_name}
        photo_href={_links?.photo_href}
        size="x-large"
        isEditable
        ariaLabel={localize('site.profile.editPhoto')}
        isAriaHasPopup="dialog"
        trackingId="profile_photo"
        onClick={open}
      />
      <div className="site-profile-photo__text">
        <p className="site-profile-photo__job">{person.default_job?.display_name}</p>
        <p>{person.ein?.display_name}</p>
      </div>
      {children}
      {Editor && <Editor person={person} onClose={() => setEditor(undefined)} />}
    </div>
  );
}
