import { DeleteAccountSheet } from '@/components/account/DeleteAccountSheet';
import { MemberOnly } from '@/components/auth/MemberOnly';

export default function DeleteAccountRoute() {
  return (
    <MemberOnly>
      <DeleteAccountSheet />
    </MemberOnly>
  );
}
