Pod::Spec.new do |s|
  s.name             = 'KorvantaLaunchOrigin'
  s.version          = '1.0.0'
  s.summary          = 'Tells how this launch of the app came about.'
  s.author           = 'Korvanta'
  s.homepage         = 'https://korvanta.example'
  s.platforms        = { :ios => '16.4' }
  s.source           = { git: '' }
  s.static_framework = true
  s.source_files     = '*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }

  s.dependency 'ExpoModulesCore'
end
