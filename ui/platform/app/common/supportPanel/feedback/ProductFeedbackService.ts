import { newestOnly } from '../../../../core/async/newestOnly';
import { ObservableValue } from '../../../../core/collections/ObservableValue';
import { RUNTIME_EVENTS, RuntimeEvents } from '../../../../core/events/RuntimeEvents';
import { classicHost } from '../../../../core/navigation/classicHost';
import { DirtyStateService } from '../../../../core/unsavedChanges/DirtyStateService';
import { deepEqual } from '../../../../runtime/objects/objectUtils';
import { ProductFeedbackApiService } from '../../../../services/productFeedback/ProductFeedbackApiService';
import type {
  FeedbackId,
  OverallFeedbackOffer,
  PageFeedbackOffer,
} from '../../../../services/productFeedback/productFeedbackRecords';

/** What somebody has entered so far. */
export interface FeedbackDraft {
  capabilities?: string;
  easeOfUse?: string;
  comment?: string;
  isUnwanted?: boolean;
  /** Canceled: it is there the next time, but nobody is asked about it. */
  isPutAside?: boolean;
}

type Handler<Offer> = (offers: readonly Offer[]) => void;

/** What the service wants to hear from the user, and what they have entered and not sent yet. */
class ProductFeedbackServiceClass {
  readonly pages = new Offers(
    ProductFeedbackApiService.getFeedbacks,
    (offer: PageFeedbackOffer) => ({
      ...offer,
      notification_available: false,
    }),
  );
  /** None is left of a survey that is over. */
  readonly overalls = new Offers<OverallFeedbackOffer>(
    ProductFeedbackApiService.getAllOverallFeedbacks,
  );
  /** By page or survey. */
  readonly drafts = new Map<unknown, FeedbackDraft>();
  /** The page whose feedback is on its way, also for who has closed the panel and opens it again. */
  readonly sending = new ObservableValue<string | undefined>(undefined);
  private isStarted = false;

  /** The page's layout, which tells when to ask, may have been there long before this part. */
  start() {
    if (this.isStarted || classicHost.isInClassicHost()) return;
    this.isStarted = true;
    const update = () => {
      this.updateFeedbacks();
      this.updateOverallFeedbacks();
    };
    RuntimeEvents.subscribe(RUNTIME_EVENTS.LAYOUT_INIT, update);
    update();
  }

  /** Keeps what is entered, which a reload takes along. */
  changeDraft(key: unknown, changes: FeedbackDraft) {
    const draft = { ...this.drafts.get(key), isPutAside: false, ...changes };
    this.drafts.set(key, draft);
    DirtyStateService.keptEntries.add(this.hasComment);
    return draft;
  }

  private readonly hasComment = () =>
    [...this.drafts.values()].some(({ comment, isPutAside }) => !isPutAside && comment?.trim());

  readonly updateFeedbacks = () => void this.pages.update();
  readonly updateOverallFeedbacks = () => void this.overalls.update();

  subscribeForFeedbacks(handler: Handler<PageFeedbackOffer>) {
    return this.pages.list.subscribe(handler);
  }

  subscribeForOverallFeedbacks(handler: Handler<OverallFeedbackOffer>) {
    return this.overalls.list.subscribe(handler);
  }

  unsubscribeFromFeedbacks(handler: Handler<PageFeedbackOffer>) {
    this.pages.list.unsubscribe(handler);
  }

  unsubscribeFromOverallFeedbacks(handler: Handler<OverallFeedbackOffer>) {
    this.overalls.list.unsubscribe(handler);
  }
}

/** A list of offers. What was closed stays away until the next start, whatever the service has heard. */
class Offers<Offer extends { id?: FeedbackId }> {
  readonly list = new ObservableValue<readonly Offer[]>([]);
  private readonly newest = newestOnly();
  private readonly closed = new Set<FeedbackId>();

  constructor(
    private readonly load: () => Promise<readonly Offer[] | null>,
    /** What is left of an offer that was closed. */
    private readonly getRest: (offer: Offer) => Offer | undefined = () => undefined,
  ) {}

  async update() {
    try {
      const found = await this.newest(this.load());
      if (!found) return;
      if (!Array.isArray(found.answer)) throw new Error('The feedback offers have not come.');
      this.take(found.answer);
    } catch (error) {
      console.error(error);
    }
  }

  close(id: FeedbackId) {
    this.closed.add(id);
    this.take(this.list.value);
  }

  private take(offers: readonly Offer[]) {
    const next = offers.filter(Boolean).flatMap((offer) => {
      const isClosed = offer.id !== undefined && this.closed.has(offer.id);
      return (isClosed ? this.getRest(offer) : offer) ?? [];
    });
    // A list that says the same doesn't begin the delays of its surveys anew.
    if (!deepEqual(next, this.list.value)) this.list.next(next);
  }
}

export const ProductFeedbackService = new ProductFeedbackServiceClass();
