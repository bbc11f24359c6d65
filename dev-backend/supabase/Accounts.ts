import { randomInt, randomUUID } from 'node:crypto';

import { signToken, verifyToken, type Claims } from './tokens';
import { shoppers, type Provider } from '../seed/shoppers';

const TOKEN_LIFE_SECONDS = 3_600;

export interface Account {
  id: string;
  email: string;
  password: string | null;
  createdAt: string;
  updatedAt: string;
  confirmedAt: string | null;
  lastSignInAt: string | null;
  /** The ways in which it signs in, the first one first. */
  providers: Provider[];
  metadata: Record<string, unknown>;
}

/** A code that was mailed, good for one use. */
interface MailedCode {
  accountId: string;
  code: string;
  purpose: string;
  /** The address that the code confirms, where it changes the account's. */
  newEmail?: string;
}

/** Who can sign in, and with which tokens. Refresh tokens are signed too, so that they outlast a restart. */
export class Accounts {
  private readonly accounts = new Map<string, Account>();
  /** The account of each session. */
  private readonly sessions = new Map<string, string>();
  private readonly endedSessions = new Set<string>();
  private readonly usedRefreshTokens = new Set<string>();
  private codes: MailedCode[] = [];

  constructor(now: string) {
    for (const { id, email, password, fullName, metadata, providers } of shoppers) {
      this.accounts.set(id, {
        id,
        email,
        password,
        createdAt: now,
        updatedAt: now,
        confirmedAt: now,
        lastSignInAt: null,
        providers: providers ?? ['email'],
        metadata: { full_name: fullName, subscribed_to_emails: true, ...metadata },
      });
    }
  }

  /** Features that keep something for every shopper add it here. */
  private readonly newcomers: ((account: Account) => void)[] = [];

  /** Calls back for each account that exists, and for each one made later. */
  onAccount(welcome: (account: Account) => void): void {
    this.newcomers.push(welcome);
    this.list().forEach(welcome);
  }

  list(): Account[] {
    return [...this.accounts.values()];
  }

  byId(id: string): Account | undefined {
    return this.accounts.get(id);
  }

  byEmail(email: unknown): Account | undefined {
    const wanted = String(email ?? '')
      .trim()
      .toLowerCase();
    return this.list().find((account) => account.email === wanted);
  }

  create(
    details: Pick<Account, 'password' | 'providers' | 'metadata'> & { email: string; now: string },
  ): Account {
    const account: Account = {
      id: randomUUID(),
      email: details.email.trim().toLowerCase(),
      password: details.password,
      createdAt: details.now,
      updatedAt: details.now,
      confirmedAt: details.now,
      lastSignInAt: details.now,
      providers: details.providers,
      metadata: details.metadata,
    };
    this.accounts.set(account.id, account);
    this.newcomers.forEach((welcome) => welcome(account));
    return account;
  }

  remove(id: string): void {
    this.accounts.delete(id);
  }

  createCode(accountId: string, purpose: string, newEmail?: string): string {
    const code = String(randomInt(100_000, 1_000_000));
    this.codes = this.codes.filter((known) => known.accountId !== accountId || known.purpose !== purpose);
    this.codes.push({ accountId, code, purpose, newEmail });
    return code;
  }

  takeCode(code: string, purposes: string[]): MailedCode | undefined {
    const found = this.codes.find((known) => known.code === code && purposes.includes(known.purpose));
    this.codes = this.codes.filter((known) => known !== found);
    return found;
  }

  openSession(account: Account, sessionId: string = randomUUID()) {
    const issuedAt = Math.floor(Date.now() / 1000);
    const expiresAt = issuedAt + TOKEN_LIFE_SECONDS;
    const claims = { sub: account.id, session_id: sessionId, iat: issuedAt };
    this.sessions.set(sessionId, account.id);
    return {
      access_token: signToken({
        ...claims,
        aud: 'authenticated',
        role: 'authenticated',
        email: account.email,
        exp: expiresAt,
        user_metadata: account.metadata,
      }),
      token_type: 'bearer',
      expires_in: TOKEN_LIFE_SECONDS,
      expires_at: expiresAt,
      refresh_token: signToken({ ...claims, id: randomUUID(), role: 'refresh', exp: issuedAt + 90 * 86_400 }),
    };
  }

  /** A refresh token is good for one use, as at the real service. */
  refresh(token: unknown) {
    const claims = typeof token === 'string' ? verifyToken(token) : null;
    const account = claims && this.byId(claims.sub);
    const isRefreshToken = (claims?.role as string | undefined) === 'refresh';
    if (!account || !isRefreshToken || this.endedSessions.has(claims.session_id)) return null;
    if (this.usedRefreshTokens.has(String(claims.id))) return null;
    this.usedRefreshTokens.add(String(claims.id));
    return { account, session: this.openSession(account, claims.session_id) };
  }

  /** Ends the caller's own session, those of their other phones, or all. */
  endSessions({ sub, session_id: own }: Claims, scope: 'local' | 'others' | 'global'): void {
    if (scope !== 'others') this.endedSessions.add(own);
    if (scope === 'local') return;
    for (const [id, owner] of this.sessions) if (owner === sub && id !== own) this.endedSessions.add(id);
  }

  /** The claims of a bearer token that is genuine and not expired. The database asks no more, as at the real service. */
  read(authorization: string | undefined): Claims | null {
    const token = authorization?.match(/^Bearer (.+)$/i)?.[1];
    const claims = token ? verifyToken(token) : null;
    return claims?.role === 'authenticated' ? claims : null;
  }

  /** The claims of a bearer token whose account is there and whose session goes on, or null. */
  check(authorization: string | undefined): Claims | null {
    const claims = this.read(authorization);
    return claims && this.byId(claims.sub) && !this.endedSessions.has(claims.session_id) ? claims : null;
  }
}
