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

/** What the user has entered for a page or survey, but not sent yet. */
export interface FeedbackDraft {
  capabilities?: string;
  easeOfUse?: string;
  comment?: string;
  isUnwanted?: boolean;
  /** Whether the user has cancelled the feedback. The text stays, but leaving the page causes no warning. */
  isPutAside?: boolean;
}

type Handler<Offer> = (offers: readonly Offer[]) => void;

/** Loads which feedback the service requests, and holds what the user has entered but not sent yet. */
class ProductFeedbackServiceClass {
  readonly pages = new Offers(
    ProductFeedbackApiService.getFeedbacks,
    (offer: PageFeedbackOffer) => ({
      ...offer,
      notification_available: false,
    }),
  );
  /** Surveys about parts of the product. A closed survey is removed from the list. */
  readonly overalls = new Offers<OverallFeedbackOffer>(
    ProductFeedbackApiService.getAllOverallFeedbacks,
  );
  /** The feedback that the user has entered but not sent yet, by page or survey. */
  readonly drafts = new Map<unknown, FeedbackDraft>();
  /** The key of the page whose feedback is being sent, also while the feedback panel is closed. */
  readonly sending = new ObservableValue<string | undefined>(undefined);
  private isStarted = false;

  /** Loads the offers to give feedback now, and again once the page's layout is ready. */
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

  /** Holds the user's feedback until it is sent. The browser warns before a reload loses a comment. */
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

/** Offers to give feedback. A closed offer appears again only after the client has restarted. */
class Offers<Offer extends { id?: FeedbackId }> {
  readonly list = new ObservableValue<readonly Offer[]>([]);
  private readonly newest = newestOnly();
  private readonly closed = new Set<FeedbackId>();

  constructor(
    private readonly load: () => Promise<readonly Offer[] | null>,
    /** Returns what replaces a closed offer to give feedback in the list; `undefined` removes the offer. */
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
    // Doesn't publish an unchanged list of surveys, since the delay before each survey would start again.
    if (!deepEqual(next, this.list.value)) this.list.next(next);
  }
}

export const ProductFeedbackService = new ProductFeedbackServiceClass();
