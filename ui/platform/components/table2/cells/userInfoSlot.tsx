import type { ComponentType } from 'react';
import { UserPicture, type UserPictureProps } from '../../people/UserPicture';
import './cells.css';

export interface UserInfoProps {
  accountId?: string | number | null;
  /** The name, and the page that it leads to. */
  link?: { text?: string; to?: string };
  picture?: UserPictureProps;
  metadata?: readonly object[];
  quickLinks?: { onOpen?: () => void; onActionCompleted?: () => void };
  isSavePageStateBeforeNavigate?: boolean;
  visibilityConfig?: {
    isHidePicture?: boolean;
    isHideMetadata?: boolean;
    isHideQuickActions?: boolean;
  };
  isDisabled?: boolean;
}

const PictureAndName = ({ accountId, link, picture, visibilityConfig }: UserInfoProps) => (
  <div className="c-user-info-cell">
    {!visibilityConfig?.isHidePicture && (
      <UserPicture size="medium" {...picture} accountId={accountId} />
    )}
    <span>{link?.text}</span>
  </div>
);

/** What shows a person in a cell. Until it is filled in, that is a picture and a name. */
export const userInfoSlot: { UserInfo: ComponentType<UserInfoProps> } = {
  UserInfo: PictureAndName,
};
