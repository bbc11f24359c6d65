/** A row of `popup_events`. */
export interface PopupEvent {
  popup_id: string;
  event_type: 'shown' | 'dismissed' | 'cta_clicked' | 'secondary_cta_clicked';
  user_id: string | null;
  device_id: string | null;
  dismiss_method: 'backdrop' | 'close_button' | null;
  platform: string | null;
}

interface EventLog {
  from(table: 'popup_events'): { insert(row: PopupEvent): PromiseLike<unknown> };
}

/** Never fails, and is not tried again. */
export async function trackPopupEvent(
  client: EventLog,
  popupId: string,
  eventType: PopupEvent['event_type'],
  options: Partial<Omit<PopupEvent, 'popup_id' | 'event_type'>> = {},
): Promise<void> {
  const { user_id = null, device_id = null, dismiss_method = null, platform = null } = options;
  try {
    await client
      .from('popup_events')
      .insert({ popup_id: popupId, event_type: eventType, user_id, device_id, dismiss_method, platform });
  } catch {
    // A lost row is no trouble of the shopper's.
  }
}
