import { Component, type ErrorInfo, type PropsWithChildren, type ReactNode } from 'react';

import { LOG_CONTEXTS, LOG_TAGS, logger } from '@/lib/logger';

type SectionErrorBoundaryProps = PropsWithChildren<{
  /** What the log calls the section. */
  name: string;
  /** For a section that cannot simply be missing. */
  fallback?: ReactNode;
  /** What it shows, where a list reuses it: with another, a section that has failed gets a new try. */
  resetKey?: string;
}>;

/** A section that throws while it is drawn disappears until it is mounted again; the rest of the screen stays. */
export class SectionErrorBoundary extends Component<SectionErrorBoundaryProps, { failed: boolean }> {
  state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  componentDidCatch(thrown: unknown, { componentStack }: ErrorInfo) {
    const error = thrown instanceof Error ? thrown : undefined;
    logger.error(
      { context: LOG_CONTEXTS.UI, tags: [LOG_TAGS.ERROR] },
      `Section "${this.props.name}" failed to render: ${error?.message ?? String(thrown)}`,
      error?.stack ?? '',
      componentStack ?? '',
    );
  }

  componentDidUpdate({ resetKey }: SectionErrorBoundaryProps, before: { failed: boolean }) {
    if (before.failed && resetKey !== this.props.resetKey) this.setState({ failed: false });
  }

  render() {
    return this.state.failed ? this.props.fallback : this.props.children;
  }
}
