import { ChangePasswordSheet } from '@/components/account/ChangePasswordSheet';
import { MemberOnly } from '@/components/auth/MemberOnly';

export default function ChangePasswordRoute() {
  return (
    <MemberOnly>
      <ChangePasswordSheet />
    </MemberOnly>
  );
}
