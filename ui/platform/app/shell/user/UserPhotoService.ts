/*
 * Keeps the pictures of people on the page in step with the server. An update loads the person's
 * record, turns it into a model, draws that into the matching elements, and then tells the
 * listeners; a removal first deletes the file and then reloads in the same way. `isOther` selects
 * the source: without it, the signed-in user's own record is refreshed, whatever id was passed. On
 * a hybrid device, drawing the user's own picture also updates the copy stored for offline use.
 */
import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { type PHOTO_EVENTS, personEvents } from '../../../components/people/personEvents';
import type { Handler } from '../../../core/collections/Observer';
import { ImageCacheService } from '../../../core/device/ImageCacheService';
import { safehtml } from '../../../core/dom/sanitizeHtml';
import { classicHost } from '../../../core/navigation/classicHost';
import { Device } from '../../../core/shell/Device';
import { DocumentUploadService } from '../../../services/documents/DocumentUploadService';
import { DashboardService } from '../../../services/employees/DashboardService';
import { EmployeesService } from '../../../services/employees/EmployeesService';
import { refreshUser } from './UserInfoService';
import {
  type AccountId,
  buildModel,
  getImgSrc,
  getTemplate,
  type UserPhotoModel,
} from './UserPhotoModel';
import '../texts';

type PhotoEvent = (typeof PHOTO_EVENTS)[number];
/**
 * Marks a place that shows the signed-in user, whatever their id is.
 */
const SELF = 'self';

/** Deletes people's photos, and shows changed ones in all pictures on the page. Notifies the listeners. */
export class UserPhotoServiceClass {
  readonly buildModel = buildModel;
  readonly getImgSrc = getImgSrc;
  readonly getTemplate = getTemplate;

  /**
   * Events go through the shared `personEvents`, so a handler also hears changes that another
   * instance publishes.
   */
  subscribe(event: PhotoEvent, handler: Handler) {
    personEvents.subscribe(event, handler);
  }

  unsubscribe(event: PhotoEvent, handler: Handler) {
    personEvents.unsubscribe(event, handler);
  }

  /**
   * Nothing is drawn or published if loading rejects or finds nobody, because the model is
   * required first.
   */
  async updatePicture(accountId: AccountId, isOther = false) {
    const hrefData = requireModel(await this.loadHrefData(accountId, isOther));
    this.renderPicture(accountId, hrefData);
    publish('photoUpdated', hrefData, accountId);
    classicHost.updateEmployeePhoto();
    return hrefData;
  }

  async updateApplicantPicture(accountId: AccountId, isOther = false) {
    const hrefData = requireModel(await this.loadApplicantData(accountId, isOther));
    // Places are matched by id alone, so applicant 8 would otherwise be drawn into every place
    // marked with 8.
    if (!isOther) this.renderPicture(accountId, hrefData);
    publish('applicantPhotoUpdated', hrefData, accountId);
    return hrefData;
  }

  /** Resolves with the response to the deletion, or with `{success: false}` if the pictures weren't updated. */
  async removePicture(accountId: AccountId, isOther = false) {
    // The user's own path has no id in it; `accountId` then only serves to find the places and to
    // fill the event.
    const path = isOther
      ? `/ui/employees/${encodeURIComponent(accountId)}/profile/photo`
      : '/ui/my-profile/personal/photo';
    // Awaited outside the `try` in `follow`, so a failed deletion rejects to the caller and
    // nothing is reloaded.
    const answer = await DocumentUploadService.deleteFile(path);
    return this.follow(answer, accountId, true, () => this.loadHrefData(accountId, isOther));
  }

  async removeApplicantPicture(accountId: AccountId, isOther = false) {
    const path = `/ui/recruitment/applicants/${encodeURIComponent(accountId)}/profile/photo`;
    const answer = await DocumentUploadService.deleteFile(path);
    return this.follow(answer, accountId, !isOther, () =>
      this.loadApplicantData(accountId, isOther),
    );
  }

  /**
   * Runs after the file is gone, so an error here is logged and reported in the result instead of
   * thrown. If `load` finds nobody, drawing and publishing are skipped and the server's answer is
   * still returned.
   */
  private async follow(
    answer: unknown,
    accountId: AccountId,
    isRendered: boolean,
    load: () => Promise<UserPhotoModel | null>,
  ) {
    try {
      const hrefData = await load();
      if (hrefData && isRendered) this.renderPicture(accountId, hrefData);
      if (hrefData) publish('photoUpdated', hrefData, accountId);
      return answer;
    } catch (error) {
      console.error(error);
      return { success: false };
    }
  }

  async loadHrefData(accountId: AccountId, isOther = false) {
    if (!isOther) return buildModel(await refreshUser());
    const employee = await DashboardService.getEmployee(accountId);
    const { display_name, _links } = employee ?? {};
    // A missing employee is passed on as it is, so that `buildModel` returns null instead of a
    // model without data.
    return buildModel(
      employee && { ...employee, full_name: display_name, photo_href: _links?.photo_href },
    );
  }

  async loadApplicantData(accountId: AccountId, isOther = false) {
    if (!isOther) return buildModel(await refreshUser());
    const answer = await EmployeesService.lookupApplicants();
    // The whole list is fetched and searched by numeric value, so 9 finds an applicant whose id is
    // '9'.
    const applicant = answer?.applicants?.find(({ account_id }) => isSame(account_id, accountId));
    if (!applicant) throw new Error(`There is no applicant ${accountId}.`);
    // The links are spread last, so a `photo_href` in them wins over one on the applicant.
    return buildModel({ ...applicant, ...applicant._links });
  }

  /**
   * Draws into `targets` if given, otherwise into all places of the person. The markup is built
   * once and parsed anew for each element.
   */
  renderPicture(accountId: AccountId, model: UserPhotoModel, targets?: Iterable<Element>) {
    const picture = getTemplate(model);
    for (const target of targets ?? this.getContainers(accountId)) safehtml(target, picture);
    // Only the user's own picture is stored, under the id in the model. A model without a photo
    // clears the stored one.
    if (Device.hybrid && isSame(accountId, User.account_id)) this.store(model);
  }

  /** All elements on the page that show the person's picture. */
  getContainers(accountId: AccountId) {
    // For user 7, both 7 and 'self' lead to the places marked "7" and "self". For anybody else,
    // only the exact id counts.
    const ids = this.isOwnId(accountId) ? [String(User.account_id), SELF] : [String(accountId)];
    return [...document.querySelectorAll<HTMLElement>('[data-update-photo]')].filter(
      ({ dataset }) => ids.includes(dataset.updatePhoto ?? ''),
    );
  }

  isOwnId(accountId?: AccountId | null) {
    return accountId === SELF || isSame(accountId, User.account_id);
  }

  /** Stores the user's own photo on the phone, where it is shown while the phone is offline. */
  saveUserPicture() {
    if (Device.hybrid) this.store({ photo_href: User.photo_href, id: User.account_id });
  }

  /**
   * Brings the stored copy in line with the record: a photo replaces it, a missing one removes it.
   * Without an id there is nothing to store under.
   */
  store({ photo_href, id }: { photo_href?: string | null; id?: AccountId | null }) {
    if (!id) return;
    if (photo_href) ImageCacheService.saveUserPic(photo_href, id);
    else this.removeUserPicture(id);
  }

  removeUserPicture(accountId: AccountId) {
    if (!Device.hybrid || !this.isOwnId(accountId)) return;
    // Not awaited, so a failure is only logged and never reaches the caller.
    ImageCacheService.removeUserPicture(accountId).catch(console.error);
  }
}

function publish(event: PhotoEvent, hrefData: UserPhotoModel, accountId: AccountId) {
  personEvents.publish(event, { hrefData, accountId });
}

function requireModel(model: UserPhotoModel | null) {
  // Throws a plain object with a localized `errMsg`, not an `Error`, so callers find no `message`
  // or stack on it.
  if (!model) throw { errMsg: localize('core.fileUploadFailed') };
  return model;
}

/**
 * Compares as numbers, since ids come both as 7 and as '7'. An empty id matches nothing; without
 * that check, two null ids would both become 0 and count as the same person.
 */
function isSame(id?: AccountId | null, other?: AccountId | null) {
  return Boolean(id) && Number(id) === Number(other);
}

export const UserPhotoService = new UserPhotoServiceClass();
