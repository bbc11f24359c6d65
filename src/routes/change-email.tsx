import { ChangeEmailSheet } from '@/components/account/ChangeEmailSheet';
import { MemberOnly } from '@/components/auth/MemberOnly';

export default function ChangeEmailScreen() {
  return (
    <MemberOnly>
      <ChangeEmailSheet />
    </MemberOnly>
  );
}
