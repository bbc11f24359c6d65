/** For the press that leads to the calendar. Its code stays out of the start; if that is lost, the screen says so. */
export function prefetchCalendar(): void {
  import('./calendarData').then(({ warmCalendar }) => warmCalendar()).catch(() => {});
}
